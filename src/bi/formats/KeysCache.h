#pragma once

#include <functional>
#include <string>
#include <unordered_map>

// These turn the key that a caller uses into the key that is stored.
namespace Bi
{
class IKeysCache
{
public:
    virtual ~IKeysCache() = default;
    virtual const std::string& GetKey(const std::string& key) = 0;
};

// Builds each key only once. This base class leaves the keys unchanged.
class KeysCacheBase : public IKeysCache
{
public:
    const std::string& GetKey(const std::string& key) override;

protected:
    virtual std::string BuildKey(const std::string& keyRequest) const { return keyRequest; }

private:
    std::unordered_map<std::string, std::string> _keys;
};

// Puts a text before each key.
class KeysCacheConcatenated : public KeysCacheBase
{
public:
    explicit KeysCacheConcatenated(std::string keyStorage) : _keyStorage(std::move(keyStorage)) {}

private:
    std::string BuildKey(const std::string& keyRequest) const override { return _keyStorage + keyRequest; }

    std::string _keyStorage;
};

// Inserts each key at {0} into a template. An empty template leaves the keys unchanged.
class KeysCacheTemplate : public KeysCacheBase
{
public:
    explicit KeysCacheTemplate(std::string keyStorage) : _keyStorage(std::move(keyStorage)) {}

private:
    std::string BuildKey(const std::string& keyRequest) const override;

    std::string _keyStorage;
};

class KeysCacheSymbolReplaced : public KeysCacheBase
{
public:
    KeysCacheSymbolReplaced(char oldChar, char newChar) : _oldChar(oldChar), _newChar(newChar) {}

private:
    std::string BuildKey(const std::string& keyRequest) const override;

    char _oldChar;
    char _newChar;
};

// Lets a function build the keys. Without a function every key is empty.
class KeysCacheBuilder : public KeysCacheBase
{
public:
    using Function = std::function<std::string(const std::string& key, const std::string& keyStorage)>;

    KeysCacheBuilder(std::string keyStorage, Function buildKey)
        : _keyStorage(std::move(keyStorage)),
          _buildKey(std::move(buildKey))
    {
    }

private:
    std::string BuildKey(const std::string& keyRequest) const override;

    std::string _keyStorage;
    Function _buildKey;
};
}
