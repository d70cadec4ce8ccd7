#include "services/meanings/EnglishDictionary.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <optional>
#include <regex>

namespace
{
const std::filesystem::path DictionaryFolder = "/usr/share/wordnet";

struct PartOfSpeech
{
    std::string Name;
    // How the list of frequencies names it.
    std::string Digits;
    // Each with what takes its place in the plain form.
    std::vector<std::pair<std::string, std::string>> Endings;
};

const PartOfSpeech PartsOfSpeech[] = {
    {"noun",
     "1",
     {{"s", ""}, {"ses", "s"}, {"xes", "x"}, {"ches", "ch"}, {"shes", "sh"}, {"ies", "y"}, {"men", "man"}}},
    {"verb", "2", {{"s", ""}, {"ies", "y"}, {"es", ""}, {"ed", "e"}, {"ed", ""}, {"ing", "e"}, {"ing", ""}}},
    {"adj", "35", {{"er", "e"}, {"er", ""}, {"est", "e"}, {"est", ""}}},
    {"adv", "4", {}}};

// The dictionary has no pronouns, conjunctions and helping verbs; what it has under these spellings would mislead.
constexpr std::string_view GrammarWords[] = {"may",  "might", "must", "nor",  "but",
                                             "hers", "ours",  "its",  "till", "why"};

// The entries for disparagement, slurs and obscenity, as others point to them; and how an entry says it in words.
constexpr std::string_view OffensiveMarks[] = {
    ";u 06717170",  ";u 06718862", ";u 07124340", "offensive term",   "offensive name", "obscene term", "obscene word",
    "vulgar slang", "slang term",  "derogatory",  "disparaging term", "ethnic slur",    "sexual"};

struct Sense
{
    std::string PlainForm;
    std::string Text;
    // How often it was met in a sample of texts.
    int Frequency = 0;
};

// The lines of a sorted file that begin like this.
std::vector<std::string> LinesStarting(const std::string& fileName, const std::string& start)
{
    std::ifstream file(DictionaryFolder / fileName);
    std::string line;
    const auto seekLineAfter = [&](std::streamoff place)
    {
        file.clear();
        file.seekg(place);
        if (place > 0)
            std::getline(file, line);
    };
    std::streamoff low = 0;
    for (std::streamoff high = file.seekg(0, std::ios::end).tellg(); high - low > 1;)
    {
        const std::streamoff middle = (low + high) / 2;
        seekLineAfter(middle);
        (std::getline(file, line) && line < start ? low : high) = middle;
    }
    std::vector<std::string> lines;
    for (seekLineAfter(low); std::getline(file, line) && line.substr(0, start.size()) <= start;)
        if (line.starts_with(start))
            lines.push_back(line);
    return lines;
}

// An entry reads "place kind … word 0 word 0 … | meaning; "example"".
std::optional<std::string> MeaningAt(const PartOfSpeech& part, const std::string& place, const std::string& word)
{
    std::ifstream file(DictionaryFolder / ("data." + part.Name));
    std::string entry;
    std::getline(file.seekg(std::stol(place)), entry);
    const size_t bar = entry.find(" | ");
    if (bar == std::string::npos)
        return std::nullopt;
    entry = entry.substr(0, entry.find('"', bar));
    const auto holds = [&](std::string_view text) { return entry.find(text) != std::string::npos; };
    // Names and abbreviations stand there with their capitals.
    const bool isLowerCase = std::min(entry.find(" " + word + " "), entry.find(" " + word + "(")) < bar;
    if (!isLowerCase || std::ranges::any_of(OffensiveMarks, holds))
        return std::nullopt;
    // Words are quoted as in `o'clock'.
    static const std::regex quoted("`(.+?)'(?![a-z])");
    const std::string meaning =
        std::regex_replace(std::string(Trim(std::string_view(entry).substr(bar + 3))), quoted, "“$1”");
    return meaning.substr(0, meaning.find_last_not_of(";:, ") + 1);
}

int FrequencyOf(const std::vector<std::string>& frequencies, const PartOfSpeech& part, int senseNumber)
{
    for (const std::string& line : frequencies)
        if (const auto fields = Split(line, " ");
            part.Digits.find(line[line.find('%') + 1]) != std::string::npos && std::stoi(fields.at(1)) == senseNumber)
            return std::stoi(fields.at(2));
    return 0;
}

void AddSenses(std::vector<Sense>& senses, const PartOfSpeech& part, const std::string& plainForm)
{
    for (const std::string& line : LinesStarting("index." + part.Name, plainForm + " "))
    {
        const std::vector<std::string> frequencies = LinesStarting("cntlist.rev", plainForm + "%");
        // The third field counts the senses; their places end the line, the commonest first.
        const std::vector<std::string> fields = Split(Trim(line), " ");
        const int count = std::stoi(fields.at(2));
        for (int i = 0; i < count; ++i)
            if (const auto text = MeaningAt(part, fields.at(fields.size() - size_t(count - i)), plainForm))
                senses.push_back({plainForm, *text, FrequencyOf(frequencies, part, i + 1)});
    }
}

void AddSensesOfPlainForms(std::vector<Sense>& senses, const PartOfSpeech& part, const std::string& word, bool isEntry)
{
    const std::vector<std::string> irregular = LinesStarting(part.Name + ".exc", word + " ");
    if (!irregular.empty())
        return AddSenses(senses, part, Split(irregular.front(), " ").at(1));
    const size_t before = senses.size();
    for (const auto& [ending, plainEnding] : part.Endings)
    {
        // "Eyes" are first of all a plural, but a "seed" has not seen, and a "boss" is only one.
        if (!word.ends_with(ending) || word.ends_with("ss") || (isEntry && !word.ends_with('s')))
            continue;
        const std::string plainForm = word.substr(0, word.size() - ending.size()) + plainEnding;
        // "His" is no plural, but "goes" and "being" have short verbs.
        const bool isLongEnough = plainForm.size() >= 3 || (part.Name == "verb" && plainForm.size() == 2);
        if (isLongEnough && senses.size() == before)
            AddSenses(senses, part, plainForm);
    }
}
}

bool EnglishDictionary::IsInstalled()
{
    std::error_code unreadable;
    return std::filesystem::exists(DictionaryFolder / "data.noun", unreadable);
}

std::vector<std::string> EnglishDictionary::CommonestSenses(const std::string& word)
{
    if (word.empty() || std::ranges::count(GrammarWords, word) > 0)
        return {};
    std::vector<Sense> senses;
    for (const PartOfSpeech& part : PartsOfSpeech)
        AddSenses(senses, part, word);
    const bool isEntry = !senses.empty();
    for (const PartOfSpeech& part : PartsOfSpeech)
        AddSensesOfPlainForms(senses, part, word, isEntry);
    std::ranges::stable_sort(senses, std::greater(), &Sense::Frequency);

    if (senses.empty())
        return {};

    const auto sentence = [&](const Sense& sense)
    { return FirstCharToUpper(sense.PlainForm == word ? sense.Text : sense.PlainForm + ": " + sense.Text); };
    // A "rose" is what somebody did and a flower: another word goes before another sense of the same.
    auto second = std::ranges::find_if(
        senses, [&](const Sense& sense) { return sense.Frequency > 0 && sense.PlainForm != senses.front().PlainForm; });
    if (second == senses.end())
        second = senses.begin() + 1;
    if (second == senses.end() || second->Frequency == 0 || second->Text == senses.front().Text)
        return {sentence(senses.front())};
    return {sentence(senses.front()), sentence(*second)};
}
