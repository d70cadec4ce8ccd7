// Makes the level documents from the word lists and packs them with all other texts that the game reads.
//
//     make_levels content build/…/resources
//
// | document                                    | from                                              |
// |---------------------------------------------|---------------------------------------------------|
// | Levels4/Common/en/meta, …/words_list, …/ID  | words/levels/en.txt, words/daily/en.txt           |
// | Levels4/Crossword/en/meta, …                | words/crosswords/en.txt                           |
// | Levels4/Common/actual_url_id, also Crossword| words/date.txt: raise it with every change        |
// | Words/meanings                              | words/meanings.txt                                |
// | Configs/KEY, Configs/Android/KEY            | configs/                                          |
// | Lua/LevelSelect/main_select_script, …       | scripts/                                          |
// | BadWords/en, BadWords/BadWordFiltersBuilder | badwords/                                         |
// | Texts/en, Texts/translit_map                | texts/; its facts/ become Facts.Pack_0 … in these |
//
// They all lie in one file, resources/documents.pack. Names have slashes and no extension. All numbers are 32 bits,
// little endian; offsets count from the start of the file, so it can be mapped into memory and searched as it is:
//
//     "PACK"  count
//     count × { name offset, name length, text offset, text length }    sorted by the bytes of the names
//     names and texts, each followed by a zero byte

#include <algorithm>
#include <cstdint>
#include <deque>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <map>
#include <sstream>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace fs = std::filesystem;

namespace
{
// All documents by name; the map keeps the order that the pack needs.
using Documents = std::map<std::string, std::string>;

std::string ReadFile(const fs::path& path)
{
    std::ifstream file(path, std::ios::binary);
    if (!file)
        throw std::runtime_error("cannot read " + path.string());
    return {std::istreambuf_iterator<char>(file), {}};
}

std::vector<std::string> Split(const std::string& text, char separator)
{
    std::vector<std::string> parts;
    std::istringstream stream(text);
    for (std::string part; std::getline(stream, part, separator);)
        parts.push_back(part);
    return parts;
}

// Collects the records of one document.
class Records
{
public:
    void Add(const std::string& record) { _text += (_text.empty() ? "" : ",") + record; }

    std::string Document() const { return R"({"ver":1,"data":[)" + _text + "]}"; }

private:
    std::string _text;
};

std::string Quote(const std::string& word)
{
    return '"' + word + '"';
}

// Each line holds the words of one level. Numbered levels count from 1, daily ones all have the number 0.
void AddWordLevels(
    Documents& documents, Records& meta, const fs::path& file, const std::string& folder, const std::string& id,
    bool numbered)
{
    int line = 0;
    for (const std::string& level : Split(ReadFile(file), '\n'))
    {
        const std::string name = id + std::to_string(++line) + "_1";
        const auto words = Split(level, ' ');
        Records records;
        for (const std::string& word : words)
            records.Add("{\"w\":" + Quote(word) + "}");
        documents[folder + name] = records.Document();
        meta.Add(
            "{\"id\":" + Quote(name) + ",\"nm\":" + std::to_string(numbered ? line : 0) +
            ",\"wc\":" + std::to_string(words.size()) + "}");
    }
}

// Each line holds the words of one crossword as word:row:column:direction.
void AddCrosswords(
    Documents& documents, Records& meta, const fs::path& file, const std::string& folder, const std::string& id)
{
    int line = 0;
    for (const std::string& level : Split(ReadFile(file), '\n'))
    {
        const std::string name = id + std::to_string(++line) + "_1";
        const auto words = Split(level, ' ');
        int rows = 0;
        int columns = 0;
        Records records;
        for (const std::string& word : words)
        {
            const auto fields = Split(word, ':');
            if (fields.size() != 4 || (fields[3] != "h" && fields[3] != "v"))
                throw std::runtime_error(file.string() + ": expected word:row:column:h (or v), not " + word);
            const bool horizontal = fields[3] == "h";
            const int row = std::stoi(fields[1]);
            const int column = std::stoi(fields[2]);
            const int length = static_cast<int>(
                std::count_if(fields[0].begin(), fields[0].end(), [](char c) { return (c & 0xC0) != 0x80; }));
            rows = std::max(rows, row + (horizontal ? 1 : length));
            columns = std::max(columns, column + (horizontal ? length : 1));
            records.Add(
                "{\"w\":" + Quote(fields[0]) + ",\"h\":" + (horizontal ? "true" : "false") + ",\"p\":[" + fields[1] +
                "," + fields[2] + "]}");
        }
        documents[folder + name] = records.Document();
        meta.Add(
            "{\"id\":" + Quote(name) + ",\"nm\":" + std::to_string(line) + ",\"wc\":" + std::to_string(words.size()) +
            ",\"wt\":" + std::to_string(rows) + ",\"ht\":" + std::to_string(columns) + "}");
    }
}

void AddLevels(Documents& documents, const fs::path& words)
{
    const std::string date = Split(ReadFile(words / "date.txt"), '\n').at(0);
    documents["Levels4/Common/actual_url_id"] = date;
    documents["Levels4/Crossword/actual_url_id"] = date;
    documents["Words/meanings"] = ReadFile(words / "meanings.txt");
    for (const auto& entry : fs::directory_iterator(words / "words"))
    {
        const std::string file = entry.path().filename().string();
        const std::string language = entry.path().stem().string();
        const std::string common = "Levels4/Common/" + language + "/";
        const std::string crossword = "Levels4/Crossword/" + language + "/";

        Records all;
        for (const std::string& word : Split(ReadFile(entry.path()), '\n'))
            all.Add(Quote(word));
        documents[common + "words_list"] = documents[crossword + "words_list"] = all.Document();

        Records levels;
        AddWordLevels(documents, levels, words / "levels" / file, common, language + "_base_res_", true);
        // Not "_daily_res_": some players have saved such names of other levels, and would continue after those.
        AddWordLevels(documents, levels, words / "daily" / file, common, language + "_daily_", false);
        documents[common + "meta"] = levels.Document();

        Records crosswords;
        AddCrosswords(documents, crosswords, words / "crosswords" / file, crossword, language + "_cross_res_");
        documents[crossword + "meta"] = crosswords.Document();
    }
}

void AddFiles(Documents& documents, const fs::path& folder, const std::string& extension, const std::string& address)
{
    for (const auto& entry : fs::recursive_directory_iterator(folder))
    {
        if (entry.path().extension() == extension)
        {
            const fs::path name = fs::relative(entry.path(), folder).replace_extension();
            documents[address + name.generic_string()] = ReadFile(entry.path());
        }
    }
}

// Adds a file of facts to its language's texts, a list for each pack. The pack's own facts, a paragraph of the file,
// are spread evenly among those that nobody has read yet, and then those that were read longest ago.
void AddFacts(Documents& documents, const fs::path& path)
{
    constexpr std::size_t ownCount = 40;
    const std::string language = path.stem().string();
    std::istringstream stream(documents.extract("Texts/facts/" + language).mapped());
    std::string lists;
    std::deque<std::string> unread;
    std::deque<std::string> read;
    int pack = 0;
    // One for each level in PacksConfig but the pack's last, which shows the next pack's first fact.
    for (const std::size_t count : {9, 19, 39, 59, 79, 109, 139, 159, 179, 199})
    {
        std::deque<std::string> own;
        for (std::string fact; std::getline(stream, fact) && !fact.empty(); own.push_back(fact))
            if (fact.find_first_of("\"\\\t\r") != std::string::npos)
                throw std::runtime_error(path.string() + ": expected no \", \\, tab or Windows line end in: " + fact);
        if (own.size() != ownCount)
            throw std::runtime_error(
                path.string() + ": expected 40 facts between empty lines, not " + std::to_string(own.size()) +
                " for pack " + std::to_string(pack));
        lists += "\"Facts.Pack_" + std::to_string(pack) + "\":\"";
        for (std::size_t i = 0; i < count; ++i)
        {
            const bool isOwn = i * ownCount % count < ownCount;
            auto& source = isOwn ? own : unread.empty() ? read : unread;
            lists += source.front() + "\\n";
            // The first four levels show no fact.
            (pack == 0 && i < 4 ? unread : read).push_back(source.front());
            source.pop_front();
        }
        lists += "\",";
        unread.insert(unread.end(), own.begin(), own.end());
        ++pack;
    }
    std::string& texts = documents["Texts/" + language];
    texts.insert(texts.find('{') + 1, lists);
}

void AppendNumber(std::string& bytes, std::size_t number)
{
    for (int shift = 0; shift < 32; shift += 8)
        bytes += static_cast<char>(number >> shift);
}

// Lays the documents out as described above; equal texts are stored once.
std::string Pack(const Documents& documents)
{
    std::string head = "PACK";
    AppendNumber(head, documents.size());
    const std::size_t start = head.size() + documents.size() * 16;
    std::string body;
    std::map<std::string_view, std::size_t> stored;
    const auto store = [&](const std::string& text)
    {
        const auto [place, isNew] = stored.emplace(text, start + body.size());
        if (isNew)
            body.append(text).push_back('\0');
        return place->second;
    };
    for (const auto& [name, text] : documents)
    {
        AppendNumber(head, store(name));
        AppendNumber(head, name.size());
        AppendNumber(head, store(text));
        AppendNumber(head, text.size());
    }
    return head + body;
}

int Run(const fs::path& content, const fs::path& resources)
{
    Documents documents;
    AddLevels(documents, content / "words");
    AddFiles(documents, content / "configs", ".json", "Configs/");
    AddFiles(documents, content / "scripts", ".lua", "Lua/");
    AddFiles(documents, content / "badwords", ".json", "BadWords/");
    AddFiles(documents, content / "texts", ".json", "Texts/");
    AddFiles(documents, content / "texts", ".txt", "Texts/");
    for (const auto& entry : fs::directory_iterator(content / "texts/facts"))
        if (entry.path().extension() == ".txt")
            AddFacts(documents, entry.path());

    // A running game may have the old file mapped: it keeps that one, and the new one takes its name.
    const fs::path fresh = resources / "documents.new";
    std::ofstream file(fresh, std::ios::binary);
    const std::string pack = Pack(documents);
    file.write(pack.data(), static_cast<std::streamsize>(pack.size()));
    file.close();
    if (!file)
        throw std::runtime_error("cannot write " + fresh.string());
    fs::rename(fresh, resources / "documents.pack");
    return 0;
}
}

int main(int count, char** arguments)
{
    try
    {
        if (count == 3)
            return Run(arguments[1], arguments[2]);
        std::cerr << "usage: make_levels CONTENT_FOLDER RESOURCES_FOLDER\n";
    }
    catch (const std::exception& error)
    {
        std::cerr << error.what() << '\n';
    }
    return 1;
}
