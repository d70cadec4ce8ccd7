#pragma once

#include <string>
#include <string_view>

// The 32 bytes of the digest.
std::string GetSHA256(std::string_view bytes);

// The bytes of a hexadecimal text such as "3a91c4"; any other text is a FormatError.
std::string FromHex(std::string_view digits);

// AES-256 in CBC mode with PKCS #7 padding. Key and initialisation vector come, in this order, from 1000 rounds of
// PBKDF2 with HMAC-SHA-1. It hides bytes, but does not prove that nobody has changed them.
class PasswordCipher
{
public:
    PasswordCipher(std::string_view password, std::string_view salt);

    std::string Encrypt(std::string_view plain) const { return Run(plain, true); }
    // Bytes that do not end in a valid padding are a FormatError.
    std::string Decrypt(std::string_view encrypted) const { return Run(encrypted, false); }

private:
    static constexpr int KeySize = 32;
    static constexpr int BlockSize = 16;

    std::string Run(std::string_view input, bool isEncrypting) const;

    unsigned char _keyAndVector[KeySize + BlockSize];
};
