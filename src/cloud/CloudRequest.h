#pragma once

#include <functional>
#include <string>

// Neither the body of a request nor a document may be larger.
inline constexpr size_t MaxCloudBytes = 1024 * 1024;

// What comes through either door.
struct CloudRequest
{
    // Of the caller; for IPv6 its first 56 bits. Empty for this machine, which has no limits.
    std::string Address;
    std::string Method = "POST";
    // With its query: "/v1/get", "/recount?root=Tournament".
    std::string Path;
    // The header "Authorization": "Bearer " and the token.
    std::string Authorization;
    std::string Body;
    // The size of a body that was too large to be kept.
    size_t DroppedBytes = 0;
};

struct CloudAnswer
{
    int Status = 200;
    // A JSON object.
    std::string Body;
};

using CloudReply = std::function<void(CloudAnswer)>;
