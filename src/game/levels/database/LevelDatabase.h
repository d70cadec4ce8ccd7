#pragma once

#include "base/json/Records.h"
#include "game/levels/database/JsonProvider.h"
#include "game/levels/database/LevelProviders.h"
#include "game/levels/database/LevelRecords.h"
#include "game/levels/database/WordList.h"
#include "game/levels/LevelWords.h"

#include <functional>
#include <map>
#include <unordered_set>

// The levels and words of one language. Setup reads the metadata of all levels. The list of all words and the words of
// a level are read when they are first needed.
template <class Metadata, class WordData>
class LevelDatabase : public Object
{
public:
    // Raised when broken metadata or a broken word list was replaced by the document that came with the game.
    Event<> OnDocumentReset;
    Event<> OnMetadataUpdatedEvent;

    LevelDatabase(const JsonProvider& documents, std::string locale) : _documents(documents), _locale(std::move(locale))
    {
    }

    // Throws if the documents that came with the game are broken as well.
    void Setup()
    {
        const auto metadata = LoadDocument<Metadata>("meta", " meta data");
        _version = metadata.Version;
        for (const Metadata& record : metadata.Data)
            _metadataMap.Set(record.Id, record);
    }

    const OrderedMap<std::string, Metadata>& GetMetadataAll() const { return _metadataMap; }
    std::vector<Metadata> GetMetadataAll(const std::function<bool(const Metadata&)>& predicate) const
    {
        std::vector<Metadata> records;
        for (const auto& [id, record] : _metadataMap)
            if (predicate(record))
                records.push_back(record);
        return records;
    }
    int GetLevelsCount() const { return int(_metadataMap.Count()); }
    int Version() const { return _version; }
    void SetVersion(int version) { _version = version; }

    // Throws if the id already exists.
    void AddMetadata(const Metadata& metadata)
    {
        _metadataMap.Add(metadata.Id, metadata);
        OnMetadataUpdatedEvent();
    }

    void UpdateMetadata(const Metadata& metadata)
    {
        _metadataMap.Set(metadata.Id, metadata);
        OnMetadataUpdatedEvent();
    }

    void DeleteMetadata(const std::string& levelId)
    {
        _metadataMap.Remove(levelId);
        OnMetadataUpdatedEvent();
    }

    // These only affect levels in memory. Files stay unchanged.
    bool HasLevel(const std::string& levelId) const { return _levelsMap.contains(levelId); }
    void AddLevel(const std::string& levelId, std::vector<WordData> words)
    {
        if (!_levelsMap.emplace(levelId, std::move(words)).second)
            throw ArgumentError("two levels with the id " + levelId);
    }
    void UpdateLevel(const std::string& levelId, std::vector<WordData> words)
    {
        _levelsMap[levelId] = std::move(words);
    }
    void DeleteLevel(const std::string& levelId) { _levelsMap.erase(levelId); }

    bool HasWord(const std::string& word) { return Words().Contains(word); }
    // In the order in which the words were added.
    const std::vector<std::string>& GetAllWords() { return Words().All(); }
    const std::string& GetWordFromListAt(int index) { return GetAllWords().at(size_t(index)); }
    void AddWords(std::vector<std::string> words) { Words().Add(std::move(words)); }

    // The words of a level, or null when it cannot be loaded.
    const std::vector<WordData>* FindLevel(const std::string& levelId)
    {
        if (const auto known = _levelsMap.find(levelId); known != _levelsMap.end())
            return &known->second;
        if (!JsonProvider::IsLevelId(levelId))
        {
            ExceptionLog::Write("level", "\"" + levelId + "\" is no level");
            return nullptr;
        }

        std::vector<WordData> words;
        const auto load = [&] { words = ReadLevel(_documents.LoadAndSaveFile(_locale, levelId)); };
        if (!Guarded("[DBG] Failed to parse " + levelId + ".json", load))
        {
            _documents.Reset(_locale, levelId);
            if (!Guarded("Can't parse JSON: " + levelId + ". Wrong format", load))
                return nullptr;
        }
        return &_levelsMap.emplace(levelId, std::move(words)).first->second;
    }

private:
    WordList& Words()
    {
        if (!_words)
            _words.emplace().Add(LoadDocument<std::string>("words_list", " words list").Data);
        return *_words;
    }

    // An empty word could never be found.
    static std::vector<WordData> ReadLevel(const std::string& text)
    {
        if (text.size() > LevelWords::MaxBytes)
            throw FormatError("an endless level");
        auto words = ReadRecord<LevelsDataWrapper<WordData>>(text).Data;
        std::erase_if(words, [](const WordData& word) { return word.Word.empty(); });
        if (words.empty())
            throw FormatError("a level without words");
        return words;
    }

    template <class T>
    static LevelsDataWrapper<T> ReadDocument(const std::string& text)
    {
        auto document = ReadRecord<LevelsDataWrapper<T>>(text);
        if constexpr (std::is_same_v<T, Metadata>)
        {
            std::unordered_set<std::string_view> ids;
            for (const T& record : document.Data)
                if (!ids.insert(record.Id).second)
                    throw FormatError("two levels with the id " + record.Id);
        }
        return document;
    }

    template <class T>
    LevelsDataWrapper<T> LoadDocument(const std::string& name, const std::string& title)
    {
        LevelsDataWrapper<T> document;
        if (Guarded(
                "[DBG] Failed to parse " + _locale + title,
                [&] { document = ReadDocument<T>(_documents.LoadAndSaveFile(_locale, name)); }))
            return document;
        _documents.Reset(_locale, name);
        const std::string text = _documents.LoadAndSaveFile(_locale, name);
        try
        {
            document = ReadDocument<T>(text);
        }
        catch (const std::exception&)
        {
            throw ArgumentError("Can't parse JSON: " + text + ". Wrong format");
        }
        OnDocumentReset();
        return document;
    }

    const JsonProvider& _documents;
    const std::string _locale;
    int _version = 0;
    OrderedMap<std::string, Metadata> _metadataMap;
    std::map<std::string, std::vector<WordData>> _levelsMap;
    std::optional<WordList> _words;
};
