#pragma once

#include <string>

// Provides the key for encrypting reports. Unused: nothing is encrypted at present.
class IRsaPublicKeyProvider
{
public:
    virtual ~IRsaPublicKeyProvider() = default;
    virtual std::string GetKey() const = 0;
};

// The key is the text of a resource.
class RsaPublicKeyProviderTextAsset : public IRsaPublicKeyProvider
{
public:
    explicit RsaPublicKeyProviderTextAsset(std::string text) : _text(std::move(text)) {}

    std::string GetKey() const override { return _text; }

private:
    const std::string _text;
};
