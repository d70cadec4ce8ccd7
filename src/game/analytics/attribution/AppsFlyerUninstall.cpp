#include "game/analytics/attribution/AppsFlyerUninstall.h"

#include "base/log/Dbg.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "services/analytics/Attribution.h"
#include "services/analytics/CloudAnalytics.h"

namespace
{
constexpr std::string_view AppsFlyerTag = "[AppsFlyer]";
}

Task<bool> AppsFlyerUninstallAndroid::Run()
{
    if (_settings.InitAppsflyerUninstallValue)
        co_return false;
    _messaging.AddTokenListener({this, &AppsFlyerUninstallAndroid::OnTokenReceived});
    if (_settings.FirebaseCMToken().empty())
        co_await _firstToken.GetTask();
    _attribution.UpdateServerUninstallToken(_settings.FirebaseCMToken());
    _settings.InitAppsflyerUninstallValue = true;
    co_return true;
}

void AppsFlyerUninstallAndroid::OnTokenReceived(const std::string& token)
{
    Dbg::Log(AppsFlyerTag, "A messaging token was received.");
    _settings.SetFirebaseCMToken(token);
    if (!token.empty())
        _firstToken.SetResult();
}

Task<> AppsFlyerUninstall::Run()
{
    co_await Wait::Until([this] { return _platform.CanRun(); });
    try
    {
        co_await _platform.Run();
    }
    catch (const std::exception& error)
    {
        Dbg::LogWarning(AppsFlyerTag, "Uninstall tracking has failed:", error.what());
    }
}
