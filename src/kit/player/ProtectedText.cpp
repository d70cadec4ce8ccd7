#include "kit/player/ProtectedText.h"

#include "base/hashes/Hashes.h"
#include "base/text/Numbers.h"

namespace
{
// Never change it: every value saved so far would read as absent.
constexpr std::string_view Marker = "TessaCove1#";
}

std::string ProtectedText::Encode(std::string_view value)
{
    return ToBase64(std::string(Marker).append(value));
}

std::string ProtectedText::Decode(std::string_view text)
{
    const std::string decoded = FromBase64(text);
    return decoded.starts_with(Marker) ? decoded.substr(Marker.size()) : "";
}

int ProtectedText::DecodeInt(std::string_view text, int defaultValue)
{
    const std::string decoded = Decode(text);
    return decoded.empty() ? defaultValue : ParseInt(decoded);
}
