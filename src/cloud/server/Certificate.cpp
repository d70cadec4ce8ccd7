#include "cloud/server/Certificate.h"

#include "base/files/WholeFile.h"
#include "cloud/accounts/Secrets.h"

#include <memory>
#include <openssl/pem.h>
#include <openssl/x509.h>
#include <stdexcept>

namespace
{
template <class T, auto Free>
using Owned = std::unique_ptr<T, decltype([](T* object) { Free(object); })>;
using OwnedText = Owned<BIO, BIO_free>;
using OwnedKey = Owned<EVP_PKEY, EVP_PKEY_free>;
using OwnedCertificate = Owned<X509, X509_free>;

OwnedCertificate ParseCertificate(const std::string& text)
{
    const OwnedText source(BIO_new_mem_buf(text.data(), int(text.size())));
    return OwnedCertificate(PEM_read_bio_X509(source.get(), nullptr, nullptr, nullptr));
}

OwnedKey ParseKey(const std::string& text)
{
    const OwnedText source(BIO_new_mem_buf(text.data(), int(text.size())));
    // The empty password keeps the library from asking for one.
    return OwnedKey(PEM_read_bio_PrivateKey(source.get(), nullptr, nullptr, const_cast<char*>("")));
}

// Returns key and certificate in one text. Games only check the key, so the expiry date does not matter.
std::string MakeCertificate()
{
    const OwnedKey key(EVP_EC_gen("P-256"));
    const OwnedCertificate certificate(X509_new());
    const OwnedText text(BIO_new(BIO_s_mem()));
    X509* made = certificate.get();
    X509_NAME* name = X509_get_subject_name(made);
    const auto* title = reinterpret_cast<const unsigned char*>(Certificate::Issuer.data());
    const bool isMade = key && X509_set_version(made, X509_VERSION_3) &&
                        ASN1_INTEGER_set(X509_get_serialNumber(made), 1) &&
                        X509_gmtime_adj(X509_getm_notBefore(made), -24 * 3600) &&
                        ASN1_TIME_set_string(X509_getm_notAfter(made), "99991231235959Z") &&
                        X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, title, -1, -1, 0) &&
                        X509_set_issuer_name(made, name) && X509_set_pubkey(made, key.get()) &&
                        X509_sign(made, key.get(), EVP_sha256()) && PEM_write_bio_X509(text.get(), made) &&
                        PEM_write_bio_PrivateKey(text.get(), key.get(), nullptr, nullptr, 0, nullptr, nullptr);
    if (!isMade)
        throw std::runtime_error("The server cannot make its certificate.");
    char* bytes = nullptr;
    const long size = BIO_get_mem_data(text.get(), &bytes);
    return {bytes, size_t(size)};
}
}

Certificate Certificate::Read(const std::filesystem::path& certificate, const std::filesystem::path& key)
{
    const Certificate read{ReadWholeFile(certificate).value_or(""), ReadWholeFile(key).value_or("")};
    const OwnedCertificate parsed = ParseCertificate(read.Text);
    const OwnedKey parsedKey = ParseKey(read.Key);
    if (!parsed)
        throw std::runtime_error("No certificate can be read from " + certificate.string() + ".");
    if (!parsedKey || !X509_check_private_key(parsed.get(), parsedKey.get()))
        throw std::runtime_error(key.string() + " does not contain the key of the certificate.");
    return read;
}

Certificate Certificate::LoadOrCreate(const std::filesystem::path& folder)
{
    const std::filesystem::path file = folder / "server.pem";
    if (!std::filesystem::exists(file))
    {
        std::filesystem::create_directories(folder);
        WriteWholeFile(file, MakeCertificate(), Survives::PowerCut);
    }
    return Read(file, file);
}

std::string Certificate::Pin() const
{
    unsigned char* bytes = nullptr;
    const int size = i2d_X509_PUBKEY(X509_get_X509_PUBKEY(ParseCertificate(Text).get()), &bytes);
    unsigned char hash[32];
    EVP_Digest(bytes, size_t(size), hash, nullptr, EVP_sha256(), nullptr);
    OPENSSL_free(bytes);
    return Cloud::ToHex({reinterpret_cast<const char*>(hash), sizeof(hash)});
}
