#include "game/analytics/conversion/PlayInstallReferrerProvider.h"

#include "base/log/Dbg.h"
#include "engine/preferences/Preferences.h"
#include "services/store/InstallReferrer.h"

namespace
{
constexpr std::string_view SavedReferrerKey = "_saved_android_install_referrer";
constexpr std::string_view ReferrerLogName = "PlayInstallReferrerAndroid";

template <class Cause>
void LogReferrerFailure(std::string_view format, const Cause& cause)
{
    Dbg::LogFormat(LogLevel::Error, format, ReferrerLogName, cause);
}
}

void PlayInstallReferrerProvider::GetInstallReferrerInfo(const Callback<std::string>& callback)
{
    if (const std::string saved = _preferences.GetString(SavedReferrerKey); !saved.empty())
        return callback(saved);
    try
    {
        _client.StartConnection({
            .OnSetupFinished =
                {this, [callback](PlayInstallReferrerProvider& self, int code)
                 { self.OnInstallReferrerSetupFinished(code, callback); }},
            .OnServiceDisconnected = [] { Dbg::Log("[PlayInstallReferrerAndroid] service disconnected"); },
        });
    }
    catch (const std::exception& error)
    {
        LogReferrerFailure("[{0}] Failed to start install referrer connection! exception: {1}", error.what());
    }
}

void PlayInstallReferrerProvider::OnInstallReferrerSetupFinished(
    int responseCode, const Callback<std::string>& callback)
{
    if (responseCode != IInstallReferrer::Ok)
        return LogReferrerFailure("[{0}] Failed get install referrer! response code: {1}", responseCode);
    try
    {
        const std::optional<std::string> referrer = _client.GetInstallReferrer();
        if (!referrer)
            return LogReferrerFailure("[{0}] The install-referrer call returned {1}", "no object");
        callback(*referrer);
        SaveReferrerIfValid(*referrer);
    }
    catch (const std::exception& error)
    {
        LogReferrerFailure("[{0}] Failed get install referrer! exception: {1}", error.what());
    }
}

void PlayInstallReferrerProvider::SaveReferrerIfValid(const std::string& referrer)
{
    if (!referrer.empty())
        _preferences.SetString(SavedReferrerKey, referrer);
}
