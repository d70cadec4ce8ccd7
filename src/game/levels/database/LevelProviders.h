#pragma once

#include "base/collections/OrderedMap.h"
#include "base/events/Event.h"

#include <string>
#include <vector>

// The metadata of all levels in the current language, by level id.
template <class Metadata>
class IMetadataProvider
{
public:
    virtual ~IMetadataProvider() = default;
    virtual const Metadata& GetMetadata(const std::string& levelId) = 0;
    virtual const OrderedMap<std::string, Metadata>& GetMetadataAll() = 0;
    // Language and version, as reports name them: "de_ver_7".
    virtual std::string GetMetadataVersion() = 0;

    // Raised when the metadata of the current language has changed, for example after a download.
    Event<> OnMetadataUpdatedEvent;
};

template <class WordData>
class ILevelsProvider
{
public:
    virtual ~ILevelsProvider() = default;
    // The words of the level, or of the player's next one when that level cannot be loaded.
    virtual const std::vector<WordData>& GetLevel(const std::string& levelId) = 0;
};

// All words of the current language, in lower case. HasWord is case-sensitive.
class IWordListProvider
{
public:
    virtual ~IWordListProvider() = default;
    virtual bool HasWord(const std::string& word) = 0;
    virtual const std::vector<std::string>& GetAllWords() = 0;
};
