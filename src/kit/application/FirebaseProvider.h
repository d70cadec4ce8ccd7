#pragma once

#include "base/events/Event.h"
#include "base/tasks/CompletionSource.h"

class CloudConnection;

// Starts the cloud's library once and tells everybody whether it can be used in this run.
class FirebaseProvider : public Object
{
public:
    explicit FirebaseProvider(CloudConnection& backend) : _backend(backend) {}

    // Starts the check. A failure is final for this run.
    void CheckAndFixDependencies();
    // Completes when the check has finished, with true if the cloud can be used.
    Task<bool> WaitUntilInitializedAsync() const { return _check.GetTask(); }
    bool IsInitialized() const { return _isInitialized; }
    bool IsDependenciesAvailable() const { return _isInitialized; }

    // Raised once, when the check has succeeded.
    Event<> Initialized;

    // Calls back with the result of the check: immediately if it has already succeeded, never if it has already failed.
    void SubscribeInitializedEvent(Callback<bool> callback);
    template <class Owner, class Function>
    void UnsubscribeInitializedEvent(Owner* owner, Function function)
    {
        _onChecked.Remove(owner, std::move(function));
    }

    // The id of this installation in the cloud's analytics; empty until the cloud has answered.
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
