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
    // How the list of frequencies refers to this part of speech.
    std::string Digits;
    // Endings of inflected forms, each with the ending that replaces it in the plain form.
    std::vector<std::pair<std::string, std::string>> Endings;
};

const PartOfSpeech PartsOfSpeech[] = {
    {"noun",
     "1",
     {{"s", ""}, {"ses", "s"}, {"xes", "x"}, {"ches", "ch"}, {"shes", "sh"}, {"ies", "y"}, {"men", "man"}}},
    {"verb",
     "2",
     {{"s", ""},
      {"ies", "y"},
      {"ses", "s"},
      {"xes", "x"},
      {"zes", "z"},
      {"ches", "ch"},
      {"shes", "sh"},
      {"oes", "o"},
      {"ed", "e"},
      {"ed", ""},
      {"ing", "e"},
      {"ing", ""}}},
    {"adj", "35", {{"er", "e"}, {"er", ""}, {"est", "e"}, {"est", ""}}},
    {"adv", "4", {}}};

// A second sense that is this many times rarer than the first is left out. Most of those are odd: an animal is also
// "marked by the appetites and passions of the body".
constexpr int TooRare = 10;

// What is not for children refers to the entries for disparagement, slurs and obscenity, or has one of these words.
constexpr std::string_view OffensiveMarks[] = {
    ";u 06717170", ";u 06718862",   ";u 07124340",  "offensive name", "uncivilized",      "subnormal",    "slang term",
    "derogatory",  "vulgar slang",  "obscene word", "offensive term", "mental retard",    "obscene term", "ethnic slur",
    "disparaging", "despicable or", "the hymen",    "sex with",       "in the buttocks",  "you sit on",   "slut",
    "whore",       "penis",         " erotic",      "seductive",      "sex acts",         "had sex",      "masturbat",
    "vagina",      "sexual",        "prostitute",   "milk-secreting", "female sex organ", "lascivious",   "foreplay",
    "phall",       "venereal",      "street name",  "marijuana",      "euphoric"};

struct Sense
{
    std::string PlainForm;
    std::string Text;
    // How often the sense occurred in a sample of texts.
    int Frequency = 0;
};

// Returns the lines of a sorted file that begin with this text.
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
    // The dictionary writes names and abbreviations with capital letters.
    const bool isLowerCase = std::min(entry.find(" " + word + " "), entry.find(" " + word + "(")) < bar;
    if (!isLowerCase || std::ranges::any_of(OffensiveMarks, holds))
        return std::nullopt;
    // Some meanings end with what led to an example: "(usually expressed as". Others contain remarks on other words:
    // "(`forth' is obsolete)".
    static const std::regex leftover(R"(;? *\(`[^)]*\)|[;:, ]*(\([^)]*|as in|e\.g\.)?[;:, ]*$)");
    const std::string meaning = std::regex_replace(entry.substr(bar + 3), leftover, "");
    // Words are quoted as in `o'clock'.
    static const std::regex quoted("`(.+?)'(?![a-z])");
    return std::regex_replace(std::string(Trim(meaning)), quoted, "“$1”");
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
        // The third field is the number of senses. Their positions are at the end of the line, the most common sense
        // first.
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
        // "Boss" is not a plural, and "cooler", which has an entry of its own, not a comparative.
        if (!word.ends_with(ending) || word.ends_with("ss") || (isEntry && part.Name == "adj"))
            continue;
        const std::string plainForm = word.substr(0, word.size() - ending.size()) + plainEnding;
        // A plain form of two letters must be a verb: "goes" comes from "go", but "his" does not come from "hi".
        const bool isLongEnough = plainForm.size() >= 3 || (part.Name == "verb" && plainForm.size() == 2);
        if (isLongEnough && senses.size() == before)
            AddSenses(senses, part, plainForm);
    }
}

// Returns the senses of the word and its plain forms, the commonest first. A line in the list of usual senses may be
// about a plain form, even if the word has an entry of its own: "lied" is more than a German song.
std::vector<Sense> FindSenses(const std::string& word, bool hasLine)
{
    std::vector<Sense> senses;
    for (const PartOfSpeech& part : PartsOfSpeech)
        AddSenses(senses, part, word);
    const bool isEntry = !senses.empty() && !hasLine;
    for (const PartOfSpeech& part : PartsOfSpeech)
        AddSensesOfPlainForms(senses, part, word, isEntry);
    std::ranges::stable_sort(senses, std::greater(), &Sense::Frequency);
    return senses;
}

// Returns the sense to show below the first one, or the end. It is about another word if possible: "saw" is a form of
// "see", and a tool.
std::vector<Sense>::iterator FindSecond(std::vector<Sense>& senses)
{
    const Sense& first = senses.front();
    auto second = std::ranges::find_if(
        senses, [&](const Sense& sense) { return sense.Frequency > 0 && sense.PlainForm != first.PlainForm; });
    if (second == senses.end())
        second = senses.begin() + 1;
    return second != senses.end() && second->Frequency * TooRare > first.Frequency ? second : senses.end();
}

// How the usual senses of a word begin, if it has a line.
std::vector<std::string> UsualBeginnings(std::string_view usualSenses, const std::string& word)
{
    for (const std::string& line : Split(usualSenses, "\n"))
        if (line.starts_with(word + "  "))
            return Split(line.substr(word.size() + 2), " / ");
    return {};
}
}

bool EnglishDictionary::IsInstalled()
{
    std::error_code unreadable;
    return std::filesystem::exists(DictionaryFolder / "data.noun", unreadable);
}

std::vector<std::string> EnglishDictionary::CommonestSenses(const std::string& word, std::string_view usualSenses)
{
    if (word.empty())
        return {};
    std::vector<std::string> beginnings = UsualBeginnings(usualSenses, word);
    std::vector<Sense> senses = FindSenses(word, !beginnings.empty());
    if (senses.empty())
        return {};
    if (beginnings.empty())
        beginnings = UsualBeginnings(usualSenses, senses.front().PlainForm);
    auto afterUsual = senses.begin();
    for (const std::string& beginning : beginnings)
    {
        // A line that leaves out the second sense of "whale" must not leave out the only one of "whaling".
        if (beginning == "-" && (afterUsual != senses.begin() || beginnings.size() == 1))
            afterUsual = senses.erase(afterUsual, senses.end());
        const auto isUsual = [&](const Sense& sense) { return sense.Text.starts_with(beginning); };
        if (const auto usual = std::find_if(afterUsual, senses.end(), isUsual); usual != senses.end())
            std::rotate(afterUsual++, usual, usual + 1);
    }
    if (senses.empty())
        return {};

    const Sense& first = senses.front();
    const auto second = afterUsual - senses.begin() > 1 ? senses.begin() + 1 : FindSecond(senses);
    const auto sentence = [&](const Sense& sense)
    {
        const std::string text = sense.PlainForm == word ? sense.Text : sense.PlainForm + ": " + sense.Text;
        // The dictionary joins the words of a term: "comic_strip".
        return FirstCharToUpper(Replace(text, "_", " "));
    };
    if (second == senses.end() || second->Text == first.Text)
        return {sentence(first)};
    return {sentence(first), sentence(*second)};
}
