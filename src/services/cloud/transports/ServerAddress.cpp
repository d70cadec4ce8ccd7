#include "services/cloud/transports/ServerAddress.h"

#include "base/errors/Errors.h"

#include <regex>

ServerAddress ServerAddress::Parse(const std::string& text)
{
    const std::regex form(
        R"(((https?)://([\w.-]+|\[[0-9a-fA-F:.]+\])(?::\d{1,5})?(?:/[\w.~-]+)*)/?(?:#([0-9a-fA-F]{64}))?)");
    std::smatch parts;
    if (text.size() > 1000 || !std::regex_match(text, parts, form))
        throw ArgumentError("The address of a server reads https://HOST:PORT/#KEY, as the server prints it.");
    const bool isHere = std::regex_match(parts.str(3), std::regex(R"(localhost|\[::1\]|127(\.\d{1,3}){3})"));
    if (parts[2] == "http" && !isHere)
        throw ArgumentError("http:// only leads to a server on this machine; use https://.");
    return {parts[1], parts[4], isHere};
}
