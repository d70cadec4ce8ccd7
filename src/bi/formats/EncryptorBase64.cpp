#include "bi/formats/EncryptorBase64.h"

#include "base/hashes/Hashes.h"
#include "base/text/Format.h"
#include "bi/IInternalLogger.h"

namespace Bi
{
EncryptorBase64::EncryptorBase64(const ConfigEncryptor& config, IInternalLogger& logger)
    : _cipher(GetSHA256(config.Password), FromHex(config.Salt)),
      _logger(logger)
{
}

std::string EncryptorBase64::Encrypt(const std::string& plainText) const
{
    return ToBase64(_cipher.Encrypt(plainText));
}

std::string EncryptorBase64::Decrypt(const std::string& encryptedText) const
{
    try
    {
        return _cipher.Decrypt(FromBase64(encryptedText));
    }
    catch (...)
    {
        const size_t length = encryptedText.size();
        const size_t shown = std::min<size_t>(length, 16);
        _logger.LogException(std::make_exception_ptr(FormatError(Format(
            "Decrypt exception: str length: {0}; first symbols: {1}; last symbols: {2}; ", length,
            encryptedText.substr(0, shown), encryptedText.substr(length - shown)))));
        _logger.LogException(std::current_exception());
        throw;
    }
}
}
