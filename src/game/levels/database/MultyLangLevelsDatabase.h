#pragma once

#include "base/dates/DateText.h"
#include "base/dates/TimeZone.h"
#include "game/levels/database/LevelDatabase.h"
#include "game/levels/LevelsPlayerSettings.h"

#include <memory>

// The levels of one kind in all languages. Queries without a locale refer to the player's current language. A language
// is loaded when it is first needed, and stays in memory.
template <class Metadata, class WordData>
class MultyLangLevelsDatabase : public Object,
                                public IMetadataProvider<Metadata>,
                                public ILevelsProvider<WordData>,
                                public IWordListProvider
{
public:
    using Database = LevelDatabase<Metadata, WordData>;

    // Loads the current language now, with all its words, so that nobody waits for it later.
    void Setup() { Current().GetAllWords(); }

    Database& GetByLocale(const std::string& locale)
    {
        if (const auto known = _innerToLocaleMap.find(locale); known != _innerToLocaleMap.end())
            return *known->second;
        auto database = std::make_unique<Database>(_documents, locale);
        database->OnDocumentReset.Add(this, &MultyLangLevelsDatabase::OnDocumentReset);
        database->Setup();
        database->OnMetadataUpdatedEvent.Add(
            this, [locale](MultyLangLevelsDatabase& self) { self.OnMetadataUpdatedByLocale(locale); });
        return *_innerToLocaleMap.emplace(locale, std::move(database)).first->second;
    }

    const Metadata& GetMetadata(const std::string& levelId) override { return Current().GetMetadataAll().At(levelId); }
    const OrderedMap<std::string, Metadata>& GetMetadataAll() override { return Current().GetMetadataAll(); }
    std::string GetMetadataVersion() override
    {
        return _settings.CurrentLocale() + "_ver_" + std::to_string(Current().Version());
    }

    const std::vector<WordData>& GetLevel(const std::string& levelId) override
    {
        if (const std::vector<WordData>* level = Current().FindLevel(levelId))
            return *level;
        const std::string defaultId = GetDefaultLevelId(_settings.CurrentLocale());
        if (const std::vector<WordData>* level = Current().FindLevel(defaultId))
            return *level;
        throw MissingKey("neither level \"" + levelId + "\" nor " + defaultId + " can be loaded");
    }

    bool HasWord(const std::string& word) override { return Current().HasWord(word); }
    const std::vector<std::string>& GetAllWords() override { return Current().GetAllWords(); }

    // The levels of the current language.
    Database& Current() { return GetByLocale(_settings.CurrentLocale()); }
    int GetLevelsCount() { return Current().GetLevelsCount(); }

    // The date of the levels that came with the game.
    std::string ActualUrlId() const { return _documents.ActualUrlId(); }

protected:
    // The saved id is the date of the last update.
    MultyLangLevelsDatabase(JsonProvider documents, LevelsPlayerSettings& settings, Saved<std::string>& lastUrlId)
        : _settings(settings),
          _documents(std::move(documents)),
          _lastUrlId(lastUrlId)
    {
        DropOutdatedDocuments();
    }

    // The level to use if the requested one cannot be loaded: the player's next one by number.
    virtual std::string GetDefaultLevelId(const std::string& locale) const = 0;

    LevelsPlayerSettings& _settings;

private:
    void OnMetadataUpdatedByLocale(const std::string& locale)
    {
        if (locale == _settings.CurrentLocale())
            this->OnMetadataUpdatedEvent();
    }

    // Deletes older documents, including downloads, because they would hide the newer ones of an updated game.
    void DropOutdatedDocuments()
    {
        const std::string actual = _documents.ActualUrlId();
        const auto lastDate = ParseIsoText(_lastUrlId.Get(), FixedTimeZone({}));
        if (lastDate && *lastDate >= ParseIsoText(actual, FixedTimeZone({})))
            return;
        _documents.ResetAll();
        _lastUrlId = actual;
    }

    // The content of earlier updates is lost, so they have to be downloaded again.
    void OnDocumentReset() { _lastUrlId = _documents.ActualUrlId(); }

    const JsonProvider _documents;
    Saved<std::string>& _lastUrlId;
    std::map<std::string, std::unique_ptr<Database>> _innerToLocaleMap;
};
