#pragma once

#include "winlib/draw/objects.h"
#include "winlib/modules/resource_types.h"
#include "winlib/values/text.h"
#include "winlib/values/types.h"

#include <memory>
#include <span>

// An address inside the module that the code is compiled into, for TModule::Containing.
extern "C" __attribute__((visibility("hidden"))) void* __dso_handle;

// The number or the name of a resource.
class TResId
{
public:
    constexpr TResId(int number = 0) : number_(number) {}
    TResId(const char* name) : name_(name ? name : "") {}
    TResId(const string& name) : name_(name) {}

    bool IsName() const { return !name_.empty(); }
    int Number() const { return number_; }
    const string& Name() const { return name_; }
    explicit operator bool() const { return number_ != 0 || IsName(); }

private:
    int number_ = 0;
    string name_;
};

// The bytes of one resource. They live as long as the module object they came from; found is false (and the
// bytes are empty) when there is none.
struct TResource {
    std::span<const std::uint8_t> bytes;
    bool found = false;
    explicit operator bool() const { return found; }
};

class TXInvalidModule : public xmsg
{
public:
    explicit TXInvalidModule(const string& why);
    TXInvalidModule(const TXInvalidModule&);
    ~TXInvalidModule() override;
};

// A program, a shared library or a plug-in, with its resources. They are read from the module's file, so that
// a plug-in's texts and icons come without running its code. The code is unloaded with the last module object
// that loaded it, as soon as no handler and no exception is alive that may need it.
class TModule
{
public:
    // `name` without a path is sought in the start directory. With `loadNow` the code is loaded too. Failure
    // throws TXInvalidModule with the loader's text; with `mustLoad` false the module is then empty instead.
    explicit TModule(const string& name, bool loadNow = true, bool mustLoad = true);
    ~TModule();
    TModule(const TModule&) = delete;
    TModule& operator=(const TModule&) = delete;

    // The module that the calling code belongs to: `static TModule& ThisModule()` of a library is made of
    // this. `symbol` is any address inside it, `&__dso_handle` as a rule.
    static std::unique_ptr<TModule> Containing(const void* symbol);
    static TModule& Program();

    HINSTANCE GetInstance() const;
    static TModule* FromInstance(HINSTANCE); // null for an instance that no living module has

    const string& GetFileName() const; // absolute
    bool IsLoaded() const;
    void* FindExport(const char* name) const; // null when there is none

    TResource FindResource(const TResId& id, int type) const;
    TResource FindResource(const TResId& id, const char* type) const;
    // Icons and pointers are groups of images: the one of that width, else the first.
    TResource FindImage(const TResId& id, int groupType, int imageType, int width) const;
    string LoadText(int id) const; // of the string tables; empty when there is none
    // The group's image of that width, else its first one. Captions show the small images.
    std::unique_ptr<TIcon> LoadIcon(const TResId& id, int width = 32) const;
    std::unique_ptr<TIcon> LoadIconAt(int rank) const; // by its place among the file's icon groups
    bool HasBitmap(const TResId& id) const;
    string VersionText(const char* name) const; // of the version block; empty when there is none

private:
    TModule() = default;
    void Enlist();

    std::shared_ptr<const struct TModuleFile> file_; // shared by all modules of one file
    void* code_ = nullptr;
    bool ownsCode_ = false;
};
