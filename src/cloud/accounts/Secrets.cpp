#include "cloud/accounts/Secrets.h"

#include <sodium.h>
#include <stdexcept>

namespace Cloud
{
namespace
{
void StartSodium()
{
    static const bool isStarted = sodium_init() >= 0;
    if (!isStarted)
        throw std::runtime_error("The encryption library does not start.");
}
}

std::string ToHex(std::string_view bytes)
{
    std::string text(bytes.size() * 2, 0);
    sodium_bin2hex(text.data(), text.size() + 1, reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size());
    return text;
}

std::string Fingerprint(std::string_view text)
{
    StartSodium();
    uint8_t hash[crypto_generichash_BYTES];
    crypto_generichash(hash, sizeof(hash), reinterpret_cast<const uint8_t*>(text.data()), text.size(), nullptr, 0);
    return ToHex({reinterpret_cast<const char*>(hash), sizeof(hash)});
}

bool IsSameSecret(std::string_view a, std::string_view b)
{
    const std::string first = Fingerprint(a);
    return sodium_memcmp(first.data(), Fingerprint(b).data(), first.size()) == 0;
}

std::string HashPhrase(std::string_view phrase, bool isCheap)
{
    StartSodium();
    char hash[crypto_pwhash_STRBYTES];
    if (crypto_pwhash_str(
            hash, phrase.data(), phrase.size(),
            isCheap ? crypto_pwhash_OPSLIMIT_MIN : crypto_pwhash_OPSLIMIT_INTERACTIVE,
            isCheap ? crypto_pwhash_MEMLIMIT_MIN : crypto_pwhash_MEMLIMIT_INTERACTIVE) != 0)
        throw std::runtime_error("There is not enough memory to hash a pass phrase.");
    return hash;
}

bool MatchesPhrase(const std::string& hash, std::string_view phrase)
{
    StartSodium();
    return crypto_pwhash_str_verify(hash.c_str(), phrase.data(), phrase.size()) == 0;
}
}
