#pragma once

#include "base/objects/Object.h"

#include <string>

class BuildSettings;

// Encrypts a text with a password. Decrypting it takes the salt of the build as well.
class DataEncrypt : public Object
{
public:
    explicit DataEncrypt(const BuildSettings& settings) : _settings(settings) {}

    // The encrypted text is Base64. The same text and password always give the same result.
    std::string Encrypt(std::string_view plainText, std::string_view password) const;
    std::string Decrypt(std::string_view encryptedText, std::string_view password) const;

private:
    const BuildSettings& _settings;
};
