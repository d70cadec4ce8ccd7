#include "game/support/FeedbackHelper.h"

#include "base/text/Format.h"
#include "base/text/Uri.h"
#include "game/account/AccountPlayerSettings.h"
#include "game/account/SyncController.h"
#include "game/analytics/providers/UserDeviceAnalytics.h"
#include "game/support/DataEncrypt.h"
#include "kit/application/AppVersion.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/time/MyDtTime.h"
#include "services/desktop/Opener.h"
#include "services/device/BuildSettings.h"
#include "services/device/Device.h"

namespace
{
constexpr const char* MailSubject = "Tessarine Cove: Support Feedback ";
constexpr const char* LineTemplate = "{0}: {1}";
}

bool FeedbackHelper::HasAddress() const
{
    return !_settings.SupportAddress.empty();
}

void FeedbackHelper::SendMail()
{
    _opener.Open(
        "mailto:" + _settings.SupportAddress + "?subject=" + EscapeUri(MailSubject) +
        "&body=" + EscapeUri(ComposeBody()));
}

std::string FeedbackHelper::GetDeviceUIDS() const
{
    return _cipher.Encrypt(
        "Appmetrica: " + _deviceAnalytics.AppmetricaDeviceId + "\nFirestore: " + _sync.UserId(),
        _settings.MailPassword);
}

std::string FeedbackHelper::ComposeBody() const
{
    std::string body = "Do not delete the important information below.\n";
    const auto add = [&](const char* name, const auto& value) { body += Format(LineTemplate, name, value) + "\n"; };
    add("Platform_Version", _device.OperatingSystem);
    add("Model", _device.Model);
    add("DeviceId", _deviceAnalytics.AppmetricaDeviceId);
    add("Screen", Format("{0} x {1} @ {2}Hz", _device.ScreenWidth, _device.ScreenHeight, _device.RefreshRate));
    add("DPI", _device.DotsPerInch);
    add("App_Language", _texts.GetLocaleName());
    add("App_Version", AppVersion::Current);
    add("Cloud", _account.FirestoreProgressSaveStatus.Get());
    add("Meta", GetDeviceUIDS());
    add("Level", _player.TotalLevelId.Get() + 1);
    add("Money", _player.CoinsCount.Get());
    add("DaysInGame", (_time.UtcNow() - _player.InstallDateTime()).Days());
    return body + _texts.LocalizedString("Service.Mailto.Header") + "\n\n";
}
