#include "qlmislib/exceptions.h"
#include "qlmislib/resources.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

namespace
{

struct Resources : testing::Test {
    const string path = DirectoryOf(TModule::Program().GetFileName()) + "sample_plugin.sim";
    TModule plugin{path};
};

template <class F>
string WhyOf(F read)
{
    try {
        read();
    } catch (const TXInvalidStruct& e) {
        return e.why();
    }
    return "nothing thrown";
}

} // namespace

TEST_F(Resources, EveryKindIsRead)
{
    EXPECT_EQ(LoadRect(1100, &plugin), TRect(-10, 2, 30, 4));
    EXPECT_EQ(LoadPoint(1102, &plugin), TPoint(-32768, 32767));
    EXPECT_EQ(LoadSize(1000, &plugin), TSize(400, 300));
    EXPECT_EQ(LoadColor(1103, &plugin), TColor(0x2C, 0xFF, 0));
    EXPECT_EQ(LoadInt(1104, &plugin), -10);
    EXPECT_EQ(LoadFloat(1105, &plugin), 2500.0);
    EXPECT_EQ(LoadFloat(1106, &plugin), 0.0); // no number
    EXPECT_EQ(LoadSimId(1000, &plugin), "phys.pendulum");
    EXPECT_EQ(LoadCopyright(1000, &plugin), "© Кафедра физики");
    EXPECT_EQ(LoadName(1107, &plugin), "length");
    EXPECT_EQ(LoadStringA(1000, &plugin), "Маятник");
    string longest;
    for (int i = 0; i < 255; ++i)
        longest += "я";
    EXPECT_EQ(LoadStringA(1001, &plugin), longest);
}

TEST_F(Resources, MissingAndShortOnes)
{
    for (TModule* module : {&plugin, static_cast<TModule*>(nullptr)}) {
        EXPECT_EQ(WhyOf([&] { LoadPoint(7, module); }), "Resource #7 of type 2003: Can't find.");
        EXPECT_EQ(WhyOf([&] { LoadFloat(7, module); }), "Resource #7 of type 2007: Can't find.");
        EXPECT_EQ(LoadSimId(7, module) + LoadCopyright(7, module) + LoadName(7, module) +
                      LoadStringA(7, module),
                  "");
    }
    EXPECT_EQ(WhyOf([&] { LoadRect(1101, &plugin); }), "Resource #1101 of type 2002: Has wrong size.");
}

TEST_F(Resources, ErrorsOutliveThePluginThatThrewThem)
{
    std::exception_ptr error;
    {
        const TModule code(path);
        const auto throwError = reinterpret_cast<void (*)()>(code.FindExport("ThrowError"));
        ASSERT_TRUE(throwError);
        try {
            throwError();
        } catch (const TQLMException& e) {
            error = std::make_exception_ptr(e);
        }
    }
    ASSERT_TRUE(error);
    try {
        std::rethrow_exception(error);
    } catch (const xmsg& e) {
        EXPECT_EQ(e.why(), "thrown by a plug-in");
    }
}
