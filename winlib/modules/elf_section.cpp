#include "winlib/modules/elf_section.h"

#include <cstring>
#include <filesystem>
#include <fstream>

#include <elf.h>

namespace
{

class TElfFile
{
public:
    explicit TElfFile(const string& path) : file_(path, std::ios::binary)
    {
        std::error_code failure;
        const auto size = std::filesystem::file_size(path, failure);
        size_ = failure ? 0 : size;
    }

    // False when the range doesn't lie within the file.
    bool Read(std::uint64_t offset, std::uint64_t count, void* target)
    {
        if (offset > size_ || count > size_ - offset)
            return false;
        file_.seekg(static_cast<std::streamoff>(offset));
        return static_cast<bool>(file_.read(static_cast<char*>(target), static_cast<std::streamsize>(count)));
    }

    std::optional<std::vector<std::uint8_t>> ReadBytes(std::uint64_t offset, std::uint64_t count)
    {
        if (offset > size_ || count > size_ - offset)
            return {};
        std::vector<std::uint8_t> bytes(count);
        if (!Read(offset, count, bytes.data()))
            return {};
        return bytes;
    }

private:
    std::ifstream file_;
    std::uint64_t size_ = 0;
};

} // namespace

std::optional<std::vector<std::uint8_t>> ReadElfSection(const string& path, std::string_view section)
{
    TElfFile file(path);
    Elf64_Ehdr header;
    if (!file.Read(0, sizeof header, &header) || std::memcmp(header.e_ident, ELFMAG, SELFMAG) != 0 ||
        header.e_ident[EI_CLASS] != ELFCLASS64 || header.e_shentsize != sizeof(Elf64_Shdr))
        return {};

    std::vector<Elf64_Shdr> sections(header.e_shnum);
    if (!file.Read(header.e_shoff, sections.size() * sizeof(Elf64_Shdr), sections.data()) ||
        header.e_shstrndx >= sections.size())
        return {};
    const Elf64_Shdr& nameTable = sections[header.e_shstrndx];
    const auto names = file.ReadBytes(nameTable.sh_offset, nameTable.sh_size);
    if (!names)
        return {};

    const auto isNamed = [&](const Elf64_Shdr& candidate) {
        const size_t begin = candidate.sh_name;
        return begin < names->size() && names->size() - begin > section.size() &&
               std::memcmp(names->data() + begin, section.data(), section.size()) == 0 &&
               (*names)[begin + section.size()] == 0;
    };
    for (const Elf64_Shdr& candidate : sections) {
        if (isNamed(candidate) && candidate.sh_type != SHT_NOBITS)
            return file.ReadBytes(candidate.sh_offset, candidate.sh_size);
    }
    return std::vector<std::uint8_t>();
}
