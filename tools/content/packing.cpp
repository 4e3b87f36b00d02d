#include "tools/content/packing.h"

#include "artwork/binary_file.h"
#include "artwork/pictures/picture_files.h"
#include "quarion/content_records.h"
#include "tools/content/exercise_pictures.h"
#include "tools/content/line_breaks.h"
#include "winlib/draw/surface.h"

#include <algorithm>
#include <cstring>
#include <map>

namespace
{

// A record's key is also the number of its text, in one table with the texts of commands and hints; these
// keep to 1000 … 2100 and 24000 upwards. A section's key is its number.
constexpr int firstExercise = 100; // even; the solution's picture has the next number
constexpr int lastExercise = 990;
constexpr int firstPage = 2501; // of the guide
constexpr int firstSimulation = 4001;
constexpr int explanationStep = 1000; // from a simulation to its explanation
constexpr int soundStep = 2000;       // and to its sound, whose file has that number too

// Files of the content. The first record stands for every file that is missing: there the help is harmless.
constexpr int helpFile = 1;
constexpr int exerciseFile = 2;
constexpr const char* helpName = "quarion.hlp";
constexpr const char* exerciseName = "problems.dat";
constexpr const char* soundFolder = "../waves/"; // where lab_waves puts them, as seen from the program

constexpr int contentsTopic = 1;

template <class TRecord>
std::string Bytes(const TRecord& record)
{
    return {reinterpret_cast<const char*>(&record), sizeof record};
}

std::string Quoted(const std::string& text)
{
    std::string quoted = "\"";
    for (const char c : text)
        quoted += c == '"' ? "\"\"" : c == '\\' ? "\\\\" : std::string(1, c);
    return quoted + "\"";
}

class TStringTable
{
public:
    void Add(int number, const std::string& text)
    {
        rows_ += "    " + std::to_string(number) + " " + Quoted(text) + "\n";
    }
    std::string Script() const { return rows_.empty() ? "" : "STRINGTABLE\n{\n" + rows_ + "}\n"; }

private:
    std::string rows_;
};

TImage ImageOf(const TBitmap& bitmap)
{
    TImage image{bitmap.Width(), bitmap.Height(), {}};
    for (int y = 0; y < image.height; ++y) {
        for (int x = 0; x < image.width; ++x) {
            const TColor color = ColorOf(bitmap.Surface()->Row(y)[x]);
            const auto part = [](int value) { return static_cast<std::uint8_t>(value); };
            image.pixels.push_back({part(color.Red()), part(color.Green()), part(color.Blue()), 255});
        }
    }
    return image;
}

// The exercises: a container of records for the program, pictures and places for the exercise library.
class TExercisePacker
{
public:
    explicit TExercisePacker(const std::string& directory) : directory_(directory) {}

    void Add(int number, const std::string& title, const TExerciseText& exercise)
    {
        const TExercisePictures pictures = DrawExercise(exercise);
        AddPicture(number, *pictures.statement);
        AddPicture(number + 1, *pictures.solution);
        const TRect& box = pictures.answerBox;
        script_ += Format("%d 2002 { %d, %d, %d, %d }\n", number, box.left, box.top, box.right, box.bottom);
        titles_.Add(number, title);

        const auto id = static_cast<std::uint32_t>(number);
        const TExerciseRecord record{TExerciseRecord::numericAnswer,
                                     id,
                                     id + 1,
                                     id,
                                     std::atof(exercise.answer.number.c_str()),
                                     std::atof(exercise.answer.tolerance.c_str()),
                                     longestTypedNumber};
        entries_.push_back({number, static_cast<std::int32_t>(records_.size()), sizeof record});
        records_ += Bytes(record);
    }

    std::string Script() const { return script_ + titles_.Script(); }
    std::string Container() const
    {
        std::string container = Bytes(static_cast<std::int32_t>(entries_.size()));
        for (const TContainerEntry& entry : entries_)
            container += Bytes(entry);
        return container + records_;
    }

private:
    void AddPicture(int number, const TBitmap& picture)
    {
        const std::string name = "exercise" + std::to_string(number) + ".bmp";
        SaveFile(directory_ + "/" + name, BmpFile(ImageOf(picture)));
        script_ += std::to_string(number) + " BITMAP " + Quoted(name) + "\n";
    }

    const std::string directory_;
    std::string script_;
    TStringTable titles_;
    std::vector<TContainerEntry> entries_;
    std::string records_;
};

class TPacker
{
public:
    TPacker(const TContent& content, const TPackedPlaces& places)
        : content_(content), places_(places), exercises_(places.exercises)
    {
        int number = firstSimulation;
        for (const TSimulationText& simulation : content.simulations)
            numbers_.emplace(simulation.id, number++);
    }

    void Pack()
    {
        for (const TSectionTitle& section : content_.sections)
            if (HasContent(section))
                AddSection(section);
        for (const TSimulationText& simulation : content_.simulations)
            AddSimulation(simulation);
        AddContentsTopic();

        SaveFile(places_.program + "/quarion.hrh", tree_);
        SaveFile(places_.program + "/quarion.dfl", files_);
        SaveFile(places_.program + "/" + helpName, contents_ + topics_);
        SaveFile(places_.program + "/" + exerciseName, exercises_.Container());
        SaveFile(places_.texts + "/content_texts.rc", texts_.Script());
        SaveFile(places_.exercises + "/exercises.rc", exercises_.Script());
    }

private:
    using TType = TNodeRecord::TType;

    static std::string FileRecord(int id, const char* name)
    {
        TDataFileRecord record{id, {}};
        std::strncpy(record.name, name, sizeof record.name - 1);
        return Bytes(record);
    }

    void AddRecord(TType type, int key, int parent, int title, int param1 = 0, int param2 = 0)
    {
        tree_ += Bytes(TNodeRecord{type, key, parent, TNodeRecord::Listed, 0, title, param1, param2});
    }

    bool HasContent(const TSectionTitle& section) const
    {
        const auto liesInIt = [&](const TSimulationText& text) { return text.section == section.title; };
        const auto fillsIt = [&](const TSectionTitle& s) {
            return s.parent == section.number && HasContent(s);
        };
        return (&section == &content_.sections.front() && !content_.guide.empty()) ||
               std::ranges::any_of(content_.simulations, liesInIt) ||
               std::ranges::any_of(content_.sections, fillsIt);
    }

    void AddSection(const TSectionTitle& section)
    {
        AddRecord(TType::Section, section.number, section.parent, section.number);
        texts_.Add(section.number, section.title);
        if (&section != &content_.sections.front())
            return;
        int number = firstPage;
        for (const TGuidePage& page : content_.guide) {
            AddRecord(TType::Explanation, number, section.number, number, helpFile, number);
            texts_.Add(number, page.title);
            AddTopic(number++, page.title, page.text);
        }
    }

    // The sound, the explanation and the first exercise are also behind the buttons of the simulation's
    // frame.
    void AddSimulation(const TSimulationText& simulation)
    {
        const int number = numbers_.at(simulation.id);
        const auto section = std::find_if(content_.sections.begin(), content_.sections.end(),
                                          [&](const auto& s) { return s.title == simulation.section; });
        AddRecord(TType::Simulation, number, section->number, 0, 0, number);
        texts_.Add(number, simulation.id);
        if (!simulation.sound.empty()) {
            AddRecord(TType::Sound, number + soundStep, number, 0, number + soundStep);
            files_ += FileRecord(number + soundStep, (soundFolder + simulation.sound).c_str());
        }
        AddRecord(TType::Explanation, number + explanationStep, number, 0, helpFile, number);
        AddTopic(number, simulation.title, simulation.explanation);
        for (const TExerciseText& exercise : simulation.exercises) {
            if (nextExercise_ > lastExercise)
                throw TContentError(exercise.place, "there are too many exercises");
            const std::string title = "Задача : " + exercise.title;
            AddRecord(TType::Exercise, nextExercise_, number, nextExercise_, exerciseFile, nextExercise_);
            texts_.Add(nextExercise_, title);
            exercises_.Add(nextExercise_, title, exercise);
            nextExercise_ += 2;
        }
    }

    void AddTopic(int number, const std::string& title, const std::vector<TParagraph>& lines)
    {
        topics_ += "\n# " + std::to_string(number) + " " + title + "\n";
        for (const TParagraph& line : lines)
            topics_ += HelpNotation(WithHardBlanks(WithTopics(line.text, line.place)), line.place) + "\n";
    }

    // Links name simulations: [text](ph.mh.rotate).
    std::string WithTopics(std::string text, const TTextPlace& place) const
    {
        for (size_t start = text.find("]("); start != text.npos; start = text.find("](", start + 1)) {
            const size_t end = std::min(text.find(')', start), text.size());
            const std::string id = text.substr(start + 2, end - start - 2);
            const auto simulation = numbers_.find(id);
            if (simulation == numbers_.end())
                throw TContentError(place, "the link leads nowhere: there is no simulation \"" + id + "\"");
            text.replace(start + 2, id.size(), "#" + std::to_string(simulation->second));
        }
        return text;
    }

    void AddContentsTopic()
    {
        contents_ = "# " + std::to_string(contentsTopic) + " Содержание\n";
        const auto item = [&](const std::string& title, int topic) {
            contents_ += "- [" + title + "](#" + std::to_string(topic) + ")\n";
        };
        for (size_t i = 0; i < content_.guide.size(); ++i)
            item(content_.guide[i].title, firstPage + static_cast<int>(i));
        const std::string* section = nullptr;
        for (const TSimulationText& simulation : content_.simulations) {
            if (!section || *section != simulation.section)
                contents_ += "\n## " + simulation.section + "\n";
            section = &simulation.section;
            item(simulation.title, numbers_.at(simulation.id));
        }
    }

    const TContent& content_;
    const TPackedPlaces& places_;
    std::map<std::string, int> numbers_; // of the simulations, by SIMID
    std::string tree_;
    std::string files_ = FileRecord(helpFile, helpName) + FileRecord(exerciseFile, exerciseName);
    std::string contents_;
    std::string topics_;
    TStringTable texts_;
    TExercisePacker exercises_;
    int nextExercise_ = firstExercise;
};

} // namespace

void PackContent(const TContent& content, const TPackedPlaces& places)
{
    TPacker(content, places).Pack();
}
