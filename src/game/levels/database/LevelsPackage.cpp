#include "game/levels/database/LevelsPackage.h"

#include "base/errors/Errors.h"
#include "base/text/Split.h"
#include "engine/resources/Files.h"
#include "engine/resources/ZipArchive.h"

namespace
{
std::string FolderOf(const std::string& path)
{
    const auto parts = Split(path, "/");
    return parts.size() > 1 ? parts[parts.size() - 2] : std::string();
}

LevelsPackage UnpackFrom(const Files& levels, const std::string& zipName)
{
    const ZipArchive archive(levels.PathOf(zipName));
    for (const auto& entry : archive.Entries())
        if (!Files::IsSafeName(entry.FullName))
            throw FormatError("a package of levels names a file elsewhere: " + entry.FullName);

    LevelsPackage package;
    for (size_t i = 0; i < archive.Entries().size(); ++i)
    {
        const auto& [fullName, name] = archive.Entries()[i];
        const bool isMetadata = name == "meta.json";
        if (name.empty())
            levels.CreateFolder(fullName);
        else if (isMetadata || name == "words_list.json")
            package.Documents.push_back({fullName, FolderOf(fullName), archive.Read(i), isMetadata});
        else
            levels.Write(fullName, archive.Read(i));
    }
    return package;
}
}

LevelsPackage LevelsPackage::Unpack(const std::filesystem::path& levelsFolder, const std::string& zipName)
{
    const Files levels(levelsFolder);
    try
    {
        LevelsPackage package = UnpackFrom(levels, zipName);
        levels.Delete(zipName);
        return package;
    }
    catch (...)
    {
        levels.Delete(zipName);
        throw;
    }
}
