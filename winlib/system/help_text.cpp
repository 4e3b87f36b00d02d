#include "winlib/system/help_text.h"

#include <algorithm>
#include <charconv>

namespace
{

// A number at the beginning; `rest` is what follows it. 0 when there is none.
int LeadingNumber(std::string_view text, std::string_view& rest)
{
    int number = 0;
    const auto [end, failure] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (failure != std::errc())
        return 0;
    rest = text.substr(end - text.data());
    return number;
}

class TRunReader
{
public:
    explicit TRunReader(std::string_view text) : text_(text) {}

    std::vector<THelpRun> Read()
    {
        while (position_ < text_.size()) {
            const bool isDouble = Rest().starts_with("**");
            if (isDouble ? Skip("**", strong_) : Skip("*", slanted_) || TakeLink() || TakeIndex())
                continue;
            TakeCharacter();
            if (isDouble)
                TakeCharacter();
        }
        Close();
        return std::move(runs_);
    }

private:
    std::string_view Rest() const { return text_.substr(position_); }

    // A sign between blanks, as in "a * b", or one without partner is a character of the text.
    bool Skip(std::string_view sign, bool& state)
    {
        if (!Rest().starts_with(sign))
            return false;
        const size_t after = position_ + sign.size();
        const bool opens = !state && after < text_.size() && text_[after] != ' ' &&
                           text_.find(sign, after) != std::string_view::npos;
        if (!opens && !state)
            return false;
        Close();
        state = !state;
        position_ = after;
        return true;
    }

    bool TakeLink()
    {
        if (text_[position_] != '[')
            return false;
        const size_t middle = text_.find("](#", position_);
        const size_t end = middle == std::string_view::npos ? middle : text_.find(')', middle);
        std::string_view rest;
        const int topic = end == std::string_view::npos
                              ? 0
                              : LeadingNumber(text_.substr(middle + 3, end - middle - 3), rest);
        if (topic == 0)
            return false;
        Close();
        runs_.push_back(
            {string(text_.substr(position_ + 1, middle - position_ - 1)), strong_, slanted_, topic});
        position_ = end + 1;
        return true;
    }

    // No blanks stand in it.
    bool TakeIndex()
    {
        const char sign = text_[position_];
        if (sign != '~' && sign != '^')
            return false;
        const size_t end = text_.find_first_of(string(" ") + sign, position_ + 1);
        if (end == std::string_view::npos || text_[end] == ' ' || end == position_ + 1)
            return false;
        Close();
        runs_.push_back({string(text_.substr(position_ + 1, end - position_ - 1)), strong_, slanted_, 0,
                         sign == '^' ? 1 : -1});
        position_ = end + 1;
        return true;
    }

    void TakeCharacter()
    {
        if (text_[position_] == '\\' && position_ + 1 < text_.size())
            ++position_;
        pending_ += text_[position_++];
    }

    void Close()
    {
        if (!pending_.empty())
            runs_.push_back({std::move(pending_), strong_, slanted_, 0});
        pending_.clear();
    }

    std::string_view text_;
    size_t position_ = 0;
    bool strong_ = false;
    bool slanted_ = false;
    string pending_;
    std::vector<THelpRun> runs_;
};

class THelpReader
{
public:
    std::vector<THelpTopic> Read(std::string_view text)
    {
        for (size_t begin = 0; begin < text.size();) {
            const size_t end = std::min(text.find('\n', begin), text.size());
            const std::string_view line = text.substr(begin, end - begin);
            if (line.starts_with("    ") && text_.empty())
                Begin(TKind::Formula, "", Trimmed(line));
            else
                TakeLine(Trimmed(line));
            begin = end + 1;
        }
        EndBlock();
        return std::move(topics_);
    }

private:
    using TKind = THelpBlock::TKind;

    void TakeLine(std::string_view line)
    {
        std::string_view rest;
        if (line.starts_with("# ")) {
            EndBlock();
            const int number = LeadingNumber(Trimmed(line.substr(2)), rest);
            const string title(Trimmed(number ? rest : line.substr(2)));
            topics_.push_back({number, title, {}});
            Begin(TKind::Title, "", title);
            EndBlock();
        } else if (line.starts_with("##")) {
            Begin(TKind::Heading, "",
                  Trimmed(line.substr(std::min(line.find_first_not_of('#'), line.size()))));
            EndBlock();
        } else if (line.starts_with("- ") || line.starts_with("* ")) {
            Begin(TKind::Item, "•", line.substr(2));
        } else if (const int number = LeadingNumber(line, rest); number > 0 && rest.starts_with(". ")) {
            Begin(TKind::Item, std::to_string(number) + ".", rest.substr(2));
        } else if (line.empty()) {
            EndBlock();
        } else if (text_.empty()) {
            Begin(TKind::Paragraph, "", line);
        } else {
            text_ += " " + string(line); // a paragraph goes on
        }
    }

    void Begin(TKind kind, const string& mark, std::string_view text)
    {
        EndBlock();
        block_ = {kind, mark, {}};
        text_ = text;
    }

    void EndBlock()
    {
        if (!text_.empty() && !topics_.empty()) {
            block_.runs = TRunReader(text_).Read();
            topics_.back().blocks.push_back(std::move(block_));
        }
        block_ = {};
        text_.clear();
    }

    std::vector<THelpTopic> topics_;
    THelpBlock block_;
    string text_;
};

} // namespace

std::vector<THelpTopic> ReadHelpText(std::string_view text)
{
    return THelpReader().Read(text);
}
