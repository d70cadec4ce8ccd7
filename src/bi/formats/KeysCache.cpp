#include "bi/formats/KeysCache.h"

#include "base/text/Format.h"

#include <algorithm>

namespace Bi
{
const std::string& KeysCacheBase::GetKey(const std::string& key)
{
    const auto known = _keys.find(key);
    return known != _keys.end() ? known->second : _keys.emplace(key, BuildKey(key)).first->second;
}

std::string KeysCacheTemplate::BuildKey(const std::string& keyRequest) const
{
    return _keyStorage.empty() ? keyRequest : Format(_keyStorage, keyRequest);
}

std::string KeysCacheSymbolReplaced::BuildKey(const std::string& keyRequest) const
{
    std::string key = keyRequest;
    std::ranges::replace(key, _oldChar, _newChar);
    return key;
}

std::string KeysCacheBuilder::BuildKey(const std::string& keyRequest) const
{
    return _buildKey ? _buildKey(keyRequest, _keyStorage) : std::string();
}
}
