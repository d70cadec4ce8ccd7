#include "game/store/purchases/frameworks/JwtTokenUtils.h"

#include "base/errors/Errors.h"
#include "base/hashes/Hashes.h"
#include "base/json/Json.h"
#include "base/text/Split.h"

JwtTokenContent JwtTokenUtils::ReadJwtTokenContent(std::string_view token)
{
    const std::vector<std::string> parts = Split(token, ".");
    if (parts.size() < 2)
        throw FormatError("the token has no payload");
    try
    {
        const Json payload = Json::Parse(Decode(parts[1]));
        const Json* subject = payload.Find("sub");
        return {subject ? subject->AsText() : ""};
    }
    catch (const FormatError&)
    {
        throw FormatError("the payload of the token cannot be read");
    }
}

std::string JwtTokenUtils::Decode(std::string_view input)
{
    if (input.size() % 4 == 1)
        throw RangeError("Illegal base64url string!");
    std::string text = Replace(Replace(input, "-", "+"), "_", "/");
    text.append((4 - text.size() % 4) % 4, '=');
    return FromBase64(text);
}
