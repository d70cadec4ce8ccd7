#include "game/app/start/FirebaseProvider.h"

#include "base/log/Dbg.h"

void FirebaseProvider::CheckAndFixDependencies()
{
    Check();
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
        RequestFirebaseId();
        Initialized();
    }
    _check.SetResult(_isInitialized);
}

Task<> FirebaseProvider::RequestFirebaseId()
{
    _analyticsId = co_await _backend.RequestAnalyticsId();
}
