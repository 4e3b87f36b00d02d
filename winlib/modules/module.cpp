#include "winlib/modules/module.h"

#include "winlib/loop/application.h"
#include "winlib/modules/elf_section.h"
#include "winlib/modules/resource_index.h"
#include "winlib/modules/version_block.h"
#include "winlib/values/files.h"

#include <algorithm>
#include <filesystem>
#include <vector>

#include <dlfcn.h>
#include <link.h>

namespace fs = std::filesystem;

// What all modules of one file share.
struct TModuleFile {
    string path;
    HINSTANCE instance;
    TResourceIndex resources;

    TModuleFile(const string& filePath, std::vector<std::uint8_t> compiled)
        : path(filePath), instance(NextInstance()), resources(std::move(compiled))
    {
    }

    static HINSTANCE NextInstance()
    {
        static std::uintptr_t last = 0x400000;
        return reinterpret_cast<HINSTANCE>(++last);
    }
};

namespace
{

std::vector<TModule*>& LivingModules()
{
    static std::vector<TModule*> modules;
    return modules;
}

// The file as it was when its oldest living module was made; null when it is no module.
std::shared_ptr<const TModuleFile> OpenModuleFile(const string& path)
{
    static std::map<string, std::weak_ptr<const TModuleFile>> openFiles;
    std::weak_ptr<const TModuleFile>& known = openFiles[path];
    if (auto file = known.lock())
        return file;
    auto compiled = ReadElfSection(path, ".winres");
    if (!compiled)
        return nullptr;
    auto file = std::make_shared<const TModuleFile>(path, std::move(*compiled));
    known = file;
    return file;
}

string ProgramPath()
{
    std::error_code failure;
    return fs::read_symlink("/proc/self/exe", failure);
}

string FindModule(const string& name)
{
    const string stored = DirectoryOf(name).empty() ? GetStartDirectory() + name : name;
    const string found = FindStoredFile(stored);
    return found.empty() ? string() : fs::absolute(found).lexically_normal().string();
}

TResourceKey KeyOf(const TResId& id)
{
    return id.IsName() ? TResourceKey::Of(id.Name()) : TResourceKey::Of(id.Number());
}

TResource Answer(const std::optional<std::span<const std::uint8_t>>& bytes)
{
    return bytes ? TResource{*bytes, true} : TResource{};
}

// Its functions may be on the stack, and an exception that is being handled may be of its making.
void UnloadLater(void* code)
{
    TLoop::Instance().RunLate([code] { dlclose(code); });
}

// The number of a group's image of that width, else of its first one; 0: none. The group lists them in
// records of 14 bytes after a head of 6.
int ImageOf(std::span<const std::uint8_t> group, int width)
{
    constexpr std::size_t head = 6;
    constexpr std::size_t record = 14;
    int chosen = 0;
    for (std::size_t at = head; at + record <= group.size(); at += record) {
        const int number = group[at + 12] | group[at + 13] << 8;
        if (group[at] == width)
            return number;
        if (chosen == 0)
            chosen = number;
    }
    return chosen;
}

} // namespace

TXInvalidModule::TXInvalidModule(const string& why) : xmsg(why) {}
TXInvalidModule::TXInvalidModule(const TXInvalidModule&) = default;
TXInvalidModule::~TXInvalidModule() = default;

TModule::TModule(const string& name, bool loadNow, bool mustLoad)
{
    const string path = FindModule(name);
    string why;
    // The file is read first: the loader would die of one that is cut short.
    if (path.empty()) {
        why = name + ": no such file";
    } else if (!(file_ = OpenModuleFile(path))) {
        why = path + ": not a module";
    } else if (loadNow) {
        code_ = dlopen(path.c_str(), RTLD_NOW | RTLD_LOCAL);
        ownsCode_ = code_ != nullptr;
        if (!code_) {
            why = dlerror();
            file_.reset();
        }
    }
    if (!why.empty() && mustLoad)
        throw TXInvalidModule(why);
    Enlist();
}

TModule::~TModule()
{
    std::erase(LivingModules(), this);
    if (ownsCode_)
        UnloadLater(code_);
}

void TModule::Enlist()
{
    LivingModules().push_back(this);
}

std::unique_ptr<TModule> TModule::Containing(const void* symbol)
{
    Dl_info about;
    link_map* object = nullptr;
    std::unique_ptr<TModule> module(new TModule);
    if (dladdr1(symbol, &about, reinterpret_cast<void**>(&object), RTLD_DL_LINKMAP) != 0 && object) {
        const bool isProgram = object->l_name[0] == '\0';
        module->file_ = OpenModuleFile(isProgram ? ProgramPath() : fs::absolute(object->l_name).string());
        module->code_ = object; // the loader's handle; code is not unloaded while it runs this
    }
    module->Enlist();
    return module;
}

TModule& TModule::Program()
{
    static const std::unique_ptr<TModule> program = [] {
        std::unique_ptr<TModule> module(new TModule);
        module->file_ = OpenModuleFile(ProgramPath());
        module->code_ = dlopen(nullptr, RTLD_NOW);
        module->Enlist();
        return module;
    }();
    return *program;
}

HINSTANCE TModule::GetInstance() const
{
    return file_ ? file_->instance : nullptr;
}

TModule* TModule::FromInstance(HINSTANCE instance)
{
    const auto& modules = LivingModules();
    const auto found = std::find_if(modules.begin(), modules.end(), [&](const TModule* module) {
        return instance && module->GetInstance() == instance;
    });
    return found == modules.end() ? nullptr : *found;
}

const string& TModule::GetFileName() const
{
    static const string none;
    return file_ ? file_->path : none;
}

bool TModule::IsLoaded() const
{
    return code_ != nullptr;
}

void* TModule::FindExport(const char* name) const
{
    return code_ ? dlsym(code_, name) : nullptr;
}

TResource TModule::FindResource(const TResId& id, int type) const
{
    return file_ ? Answer(file_->resources.Find(TResourceKey::Of(type), KeyOf(id))) : TResource();
}

TResource TModule::FindResource(const TResId& id, const char* type) const
{
    return file_ ? Answer(file_->resources.Find(TResourceKey::Of(string(type)), KeyOf(id))) : TResource();
}

TResource TModule::FindImage(const TResId& id, int groupType, int imageType, int width) const
{
    const int image = ImageOf(FindResource(id, groupType).bytes, width);
    return image ? FindResource(image, imageType) : TResource();
}

string TModule::LoadText(int id) const
{
    return file_ ? file_->resources.TextOf(id) : string();
}

std::unique_ptr<TIcon> TModule::LoadIcon(const TResId& id, int width) const
{
    const TResource image = FindImage(id, RT_GROUP_ICON, RT_ICON, width);
    return image ? TIcon::FromImage(image.bytes) : nullptr;
}

std::unique_ptr<TIcon> TModule::LoadIconAt(int rank) const
{
    if (!file_)
        return nullptr;
    const auto ids = file_->resources.IdsOf(TResourceKey::Of(RT_GROUP_ICON));
    if (rank < 0 || rank >= static_cast<int>(ids.size()))
        return nullptr;
    const TResourceKey& id = ids[rank];
    return LoadIcon(id.name.empty() ? TResId(id.number) : TResId(id.name));
}

bool TModule::HasBitmap(const TResId& id) const
{
    return FindResource(id, RT_BITMAP).found;
}

string TModule::VersionText(const char* name) const
{
    return FindVersionText(FindResource(1, RT_VERSION).bytes, name);
}
