#include "base/text/Uri.h"

std::string EscapeUri(std::string_view text)
{
    constexpr std::string_view Digits = "0123456789ABCDEF";
    constexpr std::string_view Marks = "-._~";
    std::string escaped;
    for (const char letter : text)
    {
        const bool isPlain = (letter >= '0' && letter <= '9') || (letter >= 'A' && letter <= 'Z') ||
                             (letter >= 'a' && letter <= 'z') || Marks.find(letter) != Marks.npos;
        if (isPlain)
        {
            escaped += letter;
            continue;
        }
        escaped += '%';
        escaped += Digits[(unsigned char)letter >> 4];
        escaped += Digits[(unsigned char)letter & 15];
    }
    return escaped;
}
