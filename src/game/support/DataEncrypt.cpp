#include "game/support/DataEncrypt.h"

#include "base/hashes/Cipher.h"
#include "base/hashes/Hashes.h"
#include "services/device/BuildSettings.h"

std::string DataEncrypt::Encrypt(std::string_view plainText, std::string_view password) const
{
    return ToBase64(PasswordCipher(GetSHA256(password), FromHex(_settings.Salt)).Encrypt(plainText));
}

std::string DataEncrypt::Decrypt(std::string_view encryptedText, std::string_view password) const
{
    return PasswordCipher(GetSHA256(password), FromHex(_settings.Salt)).Decrypt(FromBase64(encryptedText));
}
