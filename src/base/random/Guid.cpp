#include "base/random/Guid.h"

#include "base/errors/Errors.h"

#include <openssl/rand.h>
#include <string_view>

std::string SecureRandomBytes(size_t count)
{
    std::string bytes(count, '\0');
    if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), int(count)) != 1)
        throw InvalidState("this machine offers no random numbers");
    return bytes;
}

std::string NewPlainGuid()
{
    constexpr std::string_view digits = "0123456789abcdef";
    std::string bytes = SecureRandomBytes(16);
    // These six bits mark the id as a random one.
    bytes[6] = char((bytes[6] & 0x0F) | 0x40);
    bytes[8] = char((bytes[8] & 0x3F) | 0x80);
    std::string text;
    for (const char byte : bytes)
    {
        text += digits[size_t(byte >> 4 & 15)];
        text += digits[size_t(byte & 15)];
    }
    return text;
}

std::string NewGuid()
{
    std::string text = NewPlainGuid();
    for (const size_t place : {20u, 16u, 12u, 8u})
        text.insert(place, 1, '-');
    return text;
}

std::string UniquePlayerGuid::NewGuid()
{
    constexpr std::string_view chars = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
    // Bytes from this value on are skipped, because they would make the first characters more likely than the others.
    constexpr size_t firstUneven = 256 / chars.size() * chars.size();
    std::string text;
    while (text.size() < 14)
    {
        const size_t byte = static_cast<unsigned char>(SecureRandomBytes(1)[0]);
        if (text.size() % 5 == 4)
            text += '-';
        if (byte < firstUneven)
            text += chars[byte % chars.size()];
    }
    return text;
}
