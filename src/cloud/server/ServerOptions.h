#pragma once

#include <filesystem>
#include <string>
#include <vector>

// What the operator has asked for; ./play lists the options.
struct ServerOptions
{
    std::string Listen = ":8470";
    // Empty means "server" in the folder of this user.
    std::filesystem::path Data;
    // Empty means a file in that folder.
    std::string Database;
    std::filesystem::path CertificateFile;
    std::filesystem::path KeyFile;
    bool IsPlain = false;
    bool IsTestMode = false;

    // In place of serving: a key of the remote configuration gets the text of this file, or without one is taken back.
    std::string PublishedKey;
    std::filesystem::path PublishedFile;
    bool PrintsReports = false;

    // Whether anything of it lies in its folder.
    bool HasFiles() const { return Database.empty() || (KeyFile.empty() && !IsPlain); }

    // Fails with a sentence.
    static ServerOptions Parse(const std::vector<std::string>& arguments);
};
