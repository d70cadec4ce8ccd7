#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"

class InternetConnectionInfoService;

// Shows some nodes only online and others only offline. Checks the connection once a second while its own node is
// active.
class CheckInternetConnectionComponent : public Component
{
public:
    void ShowOnline(Node& node) { _activeOnHasConnection.push_back(node); }
    void ShowOffline(Node& node) { _activeOnHasNoConnection.push_back(node); }

    bool IsInternetReachable() const { return _isInternetReachable; }
    // Raised only when the status has changed.
    Event<bool> OnInternetStatusChanged;

    void OnEnable() override { TestConnection(); }
    void OnUpdate(float seconds) override;

private:
    void TestConnection();

    Service<const InternetConnectionInfoService> _connection;
    std::vector<Ref<Node>> _activeOnHasConnection;
    std::vector<Ref<Node>> _activeOnHasNoConnection;
    float _checkInternetTime = 0;
    bool _isInternetReachable = false;
};
