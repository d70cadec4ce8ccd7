#pragma once

#include <filesystem>
#include <string>
#include <vector>

// Downloaded levels: a ZIP file with the folders of the level documents, as in "Common/en/meta.json".
struct LevelsPackage
{
    // A document that has to be merged with the one that is there.
    struct Document
    {
        // Its place in the folder of all levels.
        std::string Name;
        std::string Locale;
        std::string Text;
        bool IsMetadata = false;
    };

    std::vector<Document> Documents;

    // Writes the levels to their places below the folder and hands over the rest. A package that names a file elsewhere
    // is an error before anything is written. Usable from any thread; the zip file is gone afterwards.
    static LevelsPackage Unpack(const std::filesystem::path& levelsFolder, const std::string& zipName);
};
