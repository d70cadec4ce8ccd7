#pragma once

#include "base/hashes/Cipher.h"

namespace Bi
{
class IInternalLogger;

class IEncryptor
{
public:
    virtual ~IEncryptor() = default;
    virtual std::string Encrypt(const std::string& plainText) const = 0;
    // Throws if the text cannot be decrypted.
    virtual std::string Decrypt(const std::string& encryptedText) const = 0;
};

// Both come from the settings of the build and are never logged.
struct ConfigEncryptor
{
    std::string Password;
    // Eight bytes in hexadecimal digits.
    std::string Salt;
};

// Encrypts a text with a password and returns the result in Base64.
class EncryptorBase64 : public IEncryptor
{
public:
    EncryptorBase64(const ConfigEncryptor& config, IInternalLogger& logger);

    std::string Encrypt(const std::string& plainText) const override;
    std::string Decrypt(const std::string& encryptedText) const override;

private:
    PasswordCipher _cipher;
    IInternalLogger& _logger;
};
}
