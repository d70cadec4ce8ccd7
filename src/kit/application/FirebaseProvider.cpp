#include "kit/application/FirebaseProvider.h"

#include "base/log/Dbg.h"
#include "services/cloud/client/CloudConnection.h"

void FirebaseProvider::CheckAndFixDependencies()
{
    Check();
}

void FirebaseProvider::SubscribeInitializedEvent(Callback<bool> callback)
{
    if (_isInitialized)
        callback(true);
    else
        _onChecked.Add(std::move(callback));
}

Task<> FirebaseProvider::Check()
{
    try
    {
        const int status = co_await _backend.CheckAndFixDependencies();
        _isInitialized = status == 0;
        if (!_isInitialized)
            Dbg::LogError("Could not resolve all cloud dependencies: status", status);
    }
    catch (...)
    {
        Dbg::LogException(std::current_exception());
    }
    if (_isInitialized)
    {
        _backend.SetCrashCollectionEnabled(true);
        RequestFirebaseId();
    }
    _onChecked(_isInitialized);
    if (_isInitialized)
        Initialized();
    _check.SetResult(_isInitialized);
}

Task<> FirebaseProvider::RequestFirebaseId()
{
    try
    {
        _analyticsId = co_await _backend.RequestAnalyticsId();
    }
    catch (const std::exception& error)
    {
        // Without a connection the id stays empty until the next start.
        Dbg::LogWarning("The cloud has sent no id for this installation:", error.what());
    }
}
