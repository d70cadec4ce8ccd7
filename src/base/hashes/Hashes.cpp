#include "base/hashes/Hashes.h"

#include "base/errors/Errors.h"
#include "base/text/Letters.h"

#include <openssl/evp.h>

std::string GetMD5(std::string_view text)
{
    constexpr char Digits[] = "0123456789ABCDEF";
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned length = 0;
    if (!EVP_Digest(text.data(), text.size(), digest, &length, EVP_md5(), nullptr))
        throw InvalidState("this machine does not offer MD5");
    std::string result;
    for (unsigned i = 0; i < length; ++i)
    {
        result += Digits[digest[i] >> 4];
        result += Digits[digest[i] & 15];
    }
    return result;
}

uint32_t GetFnv1a(std::string_view text)
{
    uint32_t hash = 2166136261u;
    const auto add = [&hash](uint32_t unit) { hash = (hash ^ unit) * 16777619u; };
    for (const char32_t letter : ToLetters(text))
    {
        if (letter <= 0xFFFF)
            add(letter);
        else
        {
            add(0xD800 + ((letter - 0x10000) >> 10));
            add(0xDC00 + (letter & 0x3FF));
        }
    }
    return hash;
}

std::string ToBase64(std::string_view bytes)
{
    std::string encoded((bytes.size() + 2) / 3 * 4 + 1, '\0');
    const int length =
        EVP_EncodeBlock((unsigned char*)encoded.data(), (const unsigned char*)bytes.data(), int(bytes.size()));
    encoded.resize(size_t(length));
    return encoded;
}

std::string FromBase64(std::string_view encoded)
{
    constexpr std::string_view Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    std::string bytes;
    uint32_t bits = 0;
    int letters = 0;
    int padding = 0;
    for (const char letter : encoded)
    {
        if (letter == ' ' || letter == '\t' || letter == '\r' || letter == '\n')
            continue;
        const size_t value = letter == '=' ? 0 : Alphabet.find(letter);
        padding += letter == '=';
        if (value == Alphabet.npos || (padding > 0 && letter != '='))
            throw FormatError("the text is not Base64");
        bits = bits << 6 | uint32_t(value);
        if (++letters % 4 == 0)
            for (const int shift : {16, 8, 0})
                bytes += char(bits >> shift & 255);
    }
    if (letters % 4 != 0 || padding > 2)
        throw FormatError("the text is not Base64");
    bytes.resize(bytes.size() - size_t(padding));
    return bytes;
}
