#pragma once

#include <string>
#include <string_view>

struct JwtTokenContent
{
    // Empty if the token has no subject.
    std::string Subject;
};

// Reads web tokens without verifying them. Error messages never contain any part of a token.
namespace JwtTokenUtils
{
JwtTokenContent ReadJwtTokenContent(std::string_view token);
// Decodes base64url without padding.
std::string Decode(std::string_view input);
}
