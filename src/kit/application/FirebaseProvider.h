#pragma once

#include "base/events/Event.h"
#include "base/tasks/CompletionSource.h"

class CloudConnection;

// Starts the cloud's library once and tells everybody whether it can be used in this run.
class FirebaseProvider : public Object
{
public:
    explicit FirebaseProvider(CloudConnection& backend) : _backend(backend) {}

    // Begins the check. A bad result is final.
    void CheckAndFixDependencies();
    // Ends with the check: true when the cloud can be used.
    Task<bool> WaitUntilInitializedAsync() const { return _check.GetTask(); }
    bool IsInitialized() const { return _isInitialized; }
    bool IsDependenciesAvailable() const { return _isInitialized; }

    // Raised once, after a good check.
    Event<> Initialized;

    // Hears the result of the check; at once when that was good, never when it has failed already.
    void SubscribeInitializedEvent(Callback<bool> callback);
    template <class Owner, class Function>
    void UnsubscribeInitializedEvent(Owner* owner, Function function)
    {
        _onChecked.Remove(owner, std::move(function));
    }

    // How the cloud's analytics name this installation; empty until it has answered.
    const std::string& FirebaseAnalyticsId() const { return _analyticsId; }

private:
    Task<> Check();
    Task<> RequestFirebaseId();

    CloudConnection& _backend;
    CompletionSource<bool> _check;
    Event<bool> _onChecked;
    bool _isInitialized = false;
    std::string _analyticsId;
};
