#pragma once

#include "winlib/values/text.h"

#include <cstdint>
#include <cstdio>
#include <memory>
#include <vector>

// The catalogue's memory: a tree of named keys with text values, kept whole in one file that only one program
// writes at a time.
//
// The file: its length (32 bits, little-endian, as all numbers), then the root key. A key is the length of
// its name (16 bits) and the name, the same for the value, the number of children (16 bits) and the children.
// Texts are in code page 1251. Whatever follows the root key means nothing: a smaller tree is written over a
// larger one in place.

class TNonSharedFileAsStreamIn;
class TNonSharedFileAsStreamOut;

// The file can't be opened: no right to, or another program holds it for too long.
class TXFileNotOpened : public xmsg
{
public:
    TXFileNotOpened();
    TXFileNotOpened(const TXFileNotOpened&);
    ~TXFileNotOpened() override;
};

struct TRegistryKey {
    explicit TRegistryKey(const string& keyName = "") : name(keyName) {}

    TRegistryKey* GetKey(const string& childName); // makes the child when there is none

    // A key without a value reads as an empty text and as 0.
    int GetNumber() const;
    void SetValue(const string& text) { value = text; }
    void SetNumber(int number) { SetValue(std::to_string(number)); }

    void ReadFromStream(TNonSharedFileAsStreamIn& in, int depth = 0);
    void WriteToStream(TNonSharedFileAsStreamOut& out) const;

    string name;
    std::vector<std::unique_ptr<TRegistryKey>> children; // sorted by name
    string value;
};

// The root of a tree that is read from its file now and, unless read-only, written back at its end. Where the
// file can't be opened, the tree lives in memory alone. Throws xmsg when the file is damaged; it is empty
// then.
class TFileRegistry : public TRegistryKey
{
public:
    TFileRegistry(const string& fileName, bool readOnly);
    ~TFileRegistry();
    TFileRegistry(const TFileRegistry&) = delete;

private:
    void Save() const;
    string fileName_;
    bool readOnly_;
};

struct TFileCloser {
    void operator()(std::FILE* file) const { std::fclose(file); }
};

// Both streams keep others from writing, and wait a few seconds for a program that does the same. They throw
// TXFileNotOpened.

class TNonSharedFileAsStreamIn
{
public:
    explicit TNonSharedFileAsStreamIn(const string& fileName); // a missing file is made, empty
    void Read(char* data, std::uint16_t count);                // what the file lacks stays as it was
    string Read(std::uint16_t count);                          // shorter where the file ends
    std::uint16_t ReadNumber();                                // 0 behind the end
    bool IsAtEnd() const;
    void SkipRest();

private:
    std::unique_ptr<std::FILE, TFileCloser> file_;
};

class TNonSharedFileAsStreamOut
{
public:
    explicit TNonSharedFileAsStreamOut(const string& fileName); // an existing one
    ~TNonSharedFileAsStreamOut();                               // the length makes the file valid
    TNonSharedFileAsStreamOut(const TNonSharedFileAsStreamOut&) = delete;
    void Write(const char* data, std::uint16_t count);
    void WriteNumber(std::uint16_t number);

private:
    std::unique_ptr<std::FILE, TFileCloser> file_;
};
