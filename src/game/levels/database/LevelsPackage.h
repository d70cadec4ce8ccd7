#pragma once

#include <filesystem>
#include <string>
#include <vector>

// Downloaded levels: a ZIP file with the folders of the level documents, as in "Common/en/meta.json".
struct LevelsPackage
{
    // A document that has to be merged with the existing one.
    struct Document
    {
        // The path inside the folder of all levels.
        std::string Name;
        std::string Locale;
        std::string Text;
        bool IsMetadata = false;
    };

    std::vector<Document> Documents;

    // Writes the levels into the folder and returns the documents to merge. Throws before writing anything if a path
    // leads out of the folder. Can be called on any thread, and always deletes the ZIP file.
    static LevelsPackage Unpack(const std::filesystem::path& levelsFolder, const std::string& zipName);
};
