#pragma once

#include <string>
#include <string_view>

struct JwtTokenContent
{
    // Empty when the token names nobody.
    std::string Subject;
};

// Reads web tokens without checking them. No error quotes any part of one.
namespace JwtTokenUtils
{
JwtTokenContent ReadJwtTokenContent(std::string_view token);
// Base64 with the alphabet of addresses, and without padding.
std::string Decode(std::string_view input);
}
