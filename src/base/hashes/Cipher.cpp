#include "base/hashes/Cipher.h"

#include "base/errors/Errors.h"

#include <charconv>
#include <memory>
#include <openssl/evp.h>

std::string GetSHA256(std::string_view bytes)
{
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned length = 0;
    if (!EVP_Digest(bytes.data(), bytes.size(), digest, &length, EVP_sha256(), nullptr))
        throw InvalidState("this machine does not offer SHA-256");
    return {digest, digest + length};
}

std::string FromHex(std::string_view digits)
{
    std::string bytes;
    for (; !digits.empty(); digits.remove_prefix(2))
    {
        unsigned char byte = 0;
        const char* first = digits.data();
        if (digits.size() < 2 || std::from_chars(first, first + 2, byte, 16).ptr != first + 2)
            throw FormatError("the text is not hexadecimal");
        bytes += char(byte);
    }
    return bytes;
}

PasswordCipher::PasswordCipher(std::string_view password, std::string_view salt)
{
    constexpr int rounds = 1000;
    if (!PKCS5_PBKDF2_HMAC_SHA1(
            password.data(), int(password.size()), reinterpret_cast<const unsigned char*>(salt.data()),
            int(salt.size()), rounds, sizeof(_keyAndVector), _keyAndVector))
        throw InvalidState("this machine does not offer PBKDF2");
}

std::string PasswordCipher::Run(std::string_view input, bool isEncrypting) const
{
    const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> context(
        EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
    if (!context ||
        !EVP_CipherInit_ex(
            context.get(), EVP_aes_256_cbc(), nullptr, _keyAndVector, _keyAndVector + KeySize, isEncrypting))
        throw InvalidState("this machine does not offer AES");

    std::string output(input.size() + BlockSize, '\0');
    auto* out = reinterpret_cast<unsigned char*>(output.data());
    const auto* in = reinterpret_cast<const unsigned char*>(input.data());
    int length = 0;
    int lastLength = 0;
    if (!EVP_CipherUpdate(context.get(), out, &length, in, int(input.size())) ||
        !EVP_CipherFinal_ex(context.get(), out + length, &lastLength))
        throw FormatError("the bytes cannot be decrypted");
    output.resize(size_t(length + lastLength));
    return output;
}
