#pragma once

#include "base/objects/Object.h"

#include <string>

class BuildSettings;

// Hides a text from whoever lacks the password. The tool that reads it needs the salt of the build, too.
class DataEncrypt : public Object
{
public:
    explicit DataEncrypt(const BuildSettings& settings) : _settings(settings) {}

    // To and from Base64. The same text always gives the same result.
    std::string Encrypt(std::string_view plainText, std::string_view password) const;
    std::string Decrypt(std::string_view encryptedText, std::string_view password) const;

private:
    const BuildSettings& _settings;
};
