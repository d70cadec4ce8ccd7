#include "game/connection/CheckInternetConnectionComponent.h"

#include "services/device/InternetConnectionInfoService.h"

#include <utility>

void CheckInternetConnectionComponent::OnUpdate(float seconds)
{
    constexpr float checkInterval = 1;
    if (_checkInternetTime <= 0)
    {
        _checkInternetTime = checkInterval;
        TestConnection();
    }
    _checkInternetTime -= seconds;
}

void CheckInternetConnectionComponent::TestConnection()
{
    const bool isConnected = _connection->IsConnected();
    if (std::exchange(_isInternetReachable, isConnected) != isConnected)
        OnInternetStatusChanged(isConnected);
    for (const auto& node : _activeOnHasConnection)
        node->SetActive(isConnected);
    for (const auto& node : _activeOnHasNoConnection)
        node->SetActive(!isConnected);
}
