#pragma once

#include "base/objects/Object.h"

#include <map>
#include <string>
#include <string_view>

// Our file servers, as in "https://files.example.org". The start of the program names them; what has no host is off.
class ServerHosts : public Object
{
public:
    std::string WordMeanings;
    std::string EarlyTests;
    // Public dictionaries by language.
    std::map<std::string, std::string, std::less<>> Dictionaries;

    // The address of a file, or nothing without a host.
    static std::string Address(const std::string& host, std::string_view path)
    {
        return host.empty() ? std::string() : host + std::string(path);
    }
};
