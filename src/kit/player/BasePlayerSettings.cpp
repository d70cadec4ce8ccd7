#include "kit/player/BasePlayerSettings.h"

#include "base/hashes/Hashes.h"
#include "base/log/ExceptionLog.h"
#include "base/log/GameExceptions.h"
#include "base/text/Numbers.h"

namespace
{
// Never change it: every value saved so far would read as absent.
constexpr std::string_view CodeSalt = "TessaCove1#";
constexpr const char* FirstServerKey = "_FirstServerId";
constexpr const char* ServerMarkKey = "_ServerMark";
}

std::string BasePlayerSettings::CurrentLocale() const
{
    return _preferences.GetString("_LocaleName", "en");
}

// The first server has no mark, so everything that earlier versions have saved belongs to it.
bool BasePlayerSettings::UseServer(Preferences& preferences, const std::string& serverId)
{
    if (!preferences.HasKey(FirstServerKey))
        preferences.SetString(FirstServerKey, serverId);
    const std::string mark = serverId == preferences.GetString(FirstServerKey) ? "" : "@" + serverId;
    const bool isOther = mark != preferences.GetString(ServerMarkKey);
    if (isOther)
        preferences.SetString(ServerMarkKey, mark);
    return isOther;
}

std::string BasePlayerSettings::ServerMark(const Preferences& preferences)
{
    return preferences.GetString(ServerMarkKey);
}

std::string BasePlayerSettings::SequreEncode(std::string_view value)
{
    return ToBase64(std::string(CodeSalt).append(value));
}

std::string BasePlayerSettings::SequreDecode(std::string_view text)
{
    const std::string decoded = FromBase64(text);
    return decoded.starts_with(CodeSalt) ? decoded.substr(CodeSalt.size()) : "";
}

int BasePlayerSettings::GetSecureInt(const Preferences& preferences, std::string_view key, int defaultValue)
{
    const std::string text = preferences.GetString(key);
    const std::string decoded = text.empty() ? "" : SequreDecode(text);
    return decoded.empty() ? defaultValue : ParseInt(decoded);
}

void BasePlayerSettings::SetSecureInt(Preferences& preferences, std::string_view key, int value)
{
    preferences.SetString(key, SequreEncode(std::to_string(value)));
}

void BasePlayerSettings::ReportUnreadable(const std::string& key, const std::exception& error) const
{
    if (_unreadable.insert(key).second)
        ExceptionLog::Write("saved value " + key, std::make_exception_ptr(KV_DecodeException(error)));
}
