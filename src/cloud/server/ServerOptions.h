#pragma once

#include <filesystem>
#include <string>
#include <vector>

// The options with which the operator starts the server; --help lists them.
struct ServerOptions
{
    std::string Listen = ":8470";
    // Empty means the folder "server" in the user's data folder.
    std::filesystem::path Data;
    // Empty means a database file in the data folder.
    std::string Database;
    std::filesystem::path CertificateFile;
    std::filesystem::path KeyFile;
    bool IsPlainHttp = false;
    // How many times as much as usual each address may do.
    int AddressLimits = 1;
    bool IsTestMode = false;

    // Instead of serving, publish this file under the key of the remote configuration, or take the key back when there
    // is no file.
    std::string PublishedKey;
    std::filesystem::path PublishedFile;
    bool PrintsReports = false;
    // Prints the list of options.
    bool IsHelp = false;

    // Whether the server keeps anything in its data folder.
    bool UsesDataFolder() const { return Database.empty() || (KeyFile.empty() && !IsPlainHttp); }

    // Throws with a message for the operator.
    static ServerOptions Parse(const std::vector<std::string>& arguments);
};
