#pragma once

#include "base/objects/Object.h"

#include <map>
#include <string>
#include <string_view>

class BuildSettings;

// Addresses of our servers, such as "https://files.example.org", from the build settings. A feature without a host is
// off.
class ServerHosts : public Object
{
public:
    void Construct(const BuildSettings* settings);

    std::string WordMeanings;
    std::string EarlyTests;
    std::string Reports;
    // Public dictionaries by language.
    std::map<std::string, std::string, std::less<>> Dictionaries;

    // The address of a file, or nothing without a host.
    static std::string Address(const std::string& host, std::string_view path)
    {
        return host.empty() ? std::string() : host + std::string(path);
    }
};
