#pragma once

#include "ads/AdFormat.h"

#include <optional>

class Archive;
class Files;

struct AdUnitCatalogItem
{
    std::string AdUnitId;
    AdFormat Format = AdFormat::Unknown;
    std::string Name;
    bool HasActiveExperiment = false;

    void Fields(Archive& a);
};

struct AdUnitCatalogSave
{
    // Ticks of 100 nanoseconds since 1601, in UTC.
    int64_t LastSaveTime = 0;
    std::vector<AdUnitCatalogItem> Items;

    void Fields(Archive& a);
};

// Keeps the last catalogue for the next start. It is only a copy, so disk errors are ignored.
class AdUnitCatalogFileStorage
{
public:
    static constexpr const char* DefaultFileName = "vor2-ad-unit-catalog.json";

    explicit AdUnitCatalogFileStorage(Files& files, std::string name = DefaultFileName);

    // Returns nothing if the file is missing, damaged or without items. Deletes a damaged file.
    std::optional<AdUnitCatalogSave> TryLoad();
    void Save(const AdUnitCatalogSave& save);
    void Clear();

private:
    Files& _files;
    std::string _name;
};
