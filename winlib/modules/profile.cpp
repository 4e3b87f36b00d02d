#include "winlib/modules/profile.h"

#include "winlib/values/files.h"

#include <charconv>
#include <cstdlib>
#include <filesystem>
#include <limits>
#include <vector>

namespace fs = std::filesystem;

namespace
{

string UserProfile()
{
    if (const char* chosen = std::getenv("WINLIB_PROFILE"))
        return chosen;
    const char* configuration = std::getenv("XDG_CONFIG_HOME");
    if (configuration && *configuration == '/')
        return string(configuration) + "/laboratory/settings.ini";
    const char* home = std::getenv("HOME");
    return string(home ? home : "") + "/.config/laboratory/settings.ini";
}

// A settings file as its lines, and where one section of it stands.
class TSettingsText
{
public:
    TSettingsText(const string& file, const string& section)
    {
        const auto bytes = ReadWholeFile(file);
        const std::string_view text(reinterpret_cast<const char*>(bytes.data()), bytes.size());
        for (size_t begin = 0; begin < text.size();) {
            const size_t end = std::min(text.find('\n', begin), text.size());
            lines_.emplace_back(text.substr(begin, end - begin));
            begin = end + 1;
        }
        FindSection(section);
    }

    // The line's place, or −1.
    int Find(std::string_view key) const
    {
        for (int i = begin_; i < end_; ++i) {
            const std::string_view line = Trimmed(lines_[i]);
            const size_t sign = line.find('=');
            if (line.empty() || line[0] == ';' || sign == std::string_view::npos)
                continue;
            if (EqualNoCase(Trimmed(line.substr(0, sign)), key))
                return i;
        }
        return -1;
    }

    std::string_view ValueAt(int line) const
    {
        const std::string_view text = lines_[line];
        return Trimmed(text.substr(text.find('=') + 1));
    }

    void Set(const string& section, const string& key, const string& value)
    {
        const string ending = !lines_.empty() && lines_[0].ends_with('\r') ? "\r" : "";
        const string line = key + "=" + value + ending;
        if (const int known = Find(key); known >= 0) {
            lines_[known] = line;
            return;
        }
        if (begin_ < 0) {
            lines_.push_back("[" + section + "]" + ending);
            lines_.push_back(line);
            return;
        }
        int last = end_; // blank lines before the next section stay there
        while (last > begin_ && Trimmed(lines_[last - 1]).empty())
            --last;
        lines_.insert(lines_.begin() + last, line);
    }

    string Text() const
    {
        string text;
        for (const string& line : lines_)
            text += line + "\n";
        return text;
    }

private:
    void FindSection(const string& section)
    {
        const int count = static_cast<int>(lines_.size());
        for (int i = 0; i < count; ++i) {
            const std::string_view line = Trimmed(lines_[i]);
            if (line.empty() || line[0] != '[')
                continue;
            if (begin_ >= 0) {
                end_ = i;
                return;
            }
            const size_t close = std::min(line.find(']'), line.size());
            if (EqualNoCase(Trimmed(line.substr(1, close - 1)), section))
                begin_ = i + 1;
        }
        end_ = begin_ >= 0 ? count : -1;
    }

    std::vector<string> lines_;
    int begin_ = -1; // first line of the section; −1 when there is none
    int end_ = -1;
};

} // namespace

TProfile::TProfile(const char* section, const char* file)
    : section_(section), file_(file ? string(file) : UserProfile())
{
}

int TProfile::GetInt(const char* key, int defaultValue) const
{
    const TSettingsText settings(file_, section_);
    const int line = settings.Find(key);
    if (line < 0)
        return defaultValue;
    std::string_view text = settings.ValueAt(line);
    if (text.starts_with('+'))
        text.remove_prefix(1);
    int value = 0;
    const auto [end, failure] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (failure == std::errc::result_out_of_range)
        return text.starts_with('-') ? std::numeric_limits<int>::min() : std::numeric_limits<int>::max();
    return failure == std::errc() ? value : defaultValue;
}

bool TProfile::WriteInt(const char* key, int value)
{
    TSettingsText settings(file_, section_);
    settings.Set(section_, key, std::to_string(value));
    const string text = settings.Text();
    std::error_code failure;
    if (const string directory = DirectoryOf(file_); !directory.empty())
        fs::create_directories(directory, failure);
    return ReplaceFile(file_, text.data(), text.size());
}
