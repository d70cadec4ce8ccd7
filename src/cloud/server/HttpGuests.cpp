#include "cloud/server/HttpGuests.h"

#include "cloud/CloudRequest.h"

#include <algorithm>

namespace
{
constexpr int ConnectionsAnAddress = 200;
// For requests that are being received or wait for their answer, and for answers being sent. Once parsed, they take ten
// times as much memory.
constexpr size_t HeldBytesAnAddress = 8 * MaxCloudBytes;
// Games rarely send more than this. Each connection of an address may hold this much, whatever the others hold.
constexpr size_t UsualBytes = 64 * 1024;
}

std::optional<size_t> HttpGuests::Admit(const std::string& caller)
{
    const std::lock_guard lock(_mutex);
    const size_t emptiest = size_t(std::ranges::min_element(_connections) - _connections.begin());
    Guest& guest = _guests.try_emplace(caller, emptiest).first->second;
    if (guest.Connections == ConnectionsAnAddress)
        return {};
    ++guest.Connections;
    ++_connections[guest.Thread];
    return guest.Thread;
}

void HttpGuests::Leave(const std::string& caller)
{
    const std::lock_guard lock(_mutex);
    const auto guest = _guests.find(caller);
    if (guest == _guests.end())
        return;
    --_connections[guest->second.Thread];
    if (--guest->second.Connections == 0)
        _guests.erase(guest);
}

bool HttpGuests::Hold(const std::string& caller, size_t bytesBefore, size_t bytes)
{
    const std::lock_guard lock(_mutex);
    const auto held = _heldBytes.try_emplace(caller).first;
    held->second = held->second - bytesBefore + bytes;
    const size_t most = HeldBytesAnAddress + (bytes <= UsualBytes ? ConnectionsAnAddress * UsualBytes : 0);
    const bool isAllowed = held->second <= most;
    if (held->second == 0)
        _heldBytes.erase(held);
    return isAllowed;
}
