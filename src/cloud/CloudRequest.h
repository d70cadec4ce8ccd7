#pragma once

#include <functional>
#include <string>

// Neither the body of a request nor a document may be larger.
inline constexpr size_t MaxCloudBytes = 1024 * 1024;

// A request to the cloud, from a server's client or from the game itself.
struct CloudRequest
{
    // The caller's address; for IPv6, its first 56 bits. Empty for this machine, which has almost no limits.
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
