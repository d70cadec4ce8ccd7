#include "cloud/server/ConnectionQuotas.h"

#include "cloud/CloudRequest.h"

#include <algorithm>

namespace
{
constexpr size_t ConnectionsPerAddress = 200;
// For requests that are being received or wait for their answer, and for answers being sent.
constexpr size_t HeldBytesPerAddress = 8 * MaxCloudBytes;
// Games rarely send more than this. Each connection of an address may hold this much, whatever the others hold.
constexpr size_t UsualBytes = 64 * 1024;
}

std::optional<size_t> ConnectionQuotas::Admit(const std::string& address)
{
    const std::lock_guard lock(_mutex);
    const size_t emptiest = size_t(std::ranges::min_element(_connections) - _connections.begin());
    AddressConnections& entry = _addresses.try_emplace(address, emptiest).first->second;
    if (entry.Connections == ConnectionsPerAddress * _times)
        return {};
    ++entry.Connections;
    ++_connections[entry.Thread];
    return entry.Thread;
}

void ConnectionQuotas::Release(const std::string& address)
{
    const std::lock_guard lock(_mutex);
    const auto entry = _addresses.find(address);
    if (entry == _addresses.end())
        return;
    --_connections[entry->second.Thread];
    if (--entry->second.Connections == 0)
        _addresses.erase(entry);
}

bool ConnectionQuotas::UpdateHeldBytes(const std::string& address, size_t bytesBefore, size_t bytes)
{
    const std::lock_guard lock(_mutex);
    const auto held = _heldBytes.try_emplace(address).first;
    held->second = held->second - bytesBefore + bytes;
    const size_t most = HeldBytesPerAddress + (bytes <= UsualBytes ? ConnectionsPerAddress * UsualBytes : 0);
    const bool isAllowed = held->second <= most * _times;
    if (held->second == 0)
        _heldBytes.erase(held);
    return isAllowed;
}
