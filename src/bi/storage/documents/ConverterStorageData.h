#pragma once

#include "base/json/Json.h"
#include "bi/formats/EncryptorBase64.h"

namespace Bi
{
// Converts data to the text that is stored, and back. An empty text reads as null.
class IConverterStorageData
{
public:
    virtual ~IConverterStorageData() = default;
    virtual Json Parse(const std::string& text) const = 0;
    virtual std::string Serialize(const Json& value) const = 0;
};

class ConverterStorageDataSerialized : public IConverterStorageData
{
public:
    Json Parse(const std::string& text) const override { return text.empty() ? Json() : Json::Parse(text); }
    std::string Serialize(const Json& value) const override { return value.Write(); }
};

class ConverterStorageDataSerializedEncrypted : public IConverterStorageData
{
public:
    explicit ConverterStorageDataSerializedEncrypted(const IEncryptor& encryptor) : _encryptor(encryptor) {}

    Json Parse(const std::string& text) const override
    {
        return text.empty() ? Json() : Json::Parse(_encryptor.Decrypt(text));
    }

    std::string Serialize(const Json& value) const override { return _encryptor.Encrypt(value.Write()); }

private:
    const IEncryptor& _encryptor;
};
}
