#include "game/account/signin/UserData.h"

#include "base/json/Records.h"
#include "base/log/Dbg.h"
#include "kit/player/BasePlayerSettings.h"

namespace
{
std::string UserDataKey(const Preferences& preferences)
{
    return "singIn_data" + BasePlayerSettings::ServerMark(preferences);
}
}

std::string UserData::ToString() const
{
    return Format(
        "FirebaseUserId = {0}\nProviderUserId = {1}\nIsAnonymous = {2}\nIsAuthenticate = {3}", FirebaseUserId,
        ProviderUserId, IsAnonymous, IsAuthenticate());
}

void UserData::Fields(Archive& a)
{
    a("FirebaseUserId", FirebaseUserId);
    a("ProviderUserId", ProviderUserId);
    a("IsAnonymous", IsAnonymous);
}

UserData UserDataProvider::Load() const
{
    try
    {
        if (_preferences.HasKey(UserDataKey(_preferences)))
            return ReadRecord<UserData>(_preferences.GetString(UserDataKey(_preferences)));
    }
    catch (const std::exception& error)
    {
        Dbg::LogWarning("[Auth]", "The record of the signed-in user cannot be read:", error.what());
    }
    return {};
}

void UserDataProvider::Save()
{
    _preferences.SetString(UserDataKey(_preferences), WriteRecord(CurrentData));
}
