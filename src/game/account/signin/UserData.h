#pragma once

#include <string>

class Archive;
class Preferences;

// Who is signed in, as the device remembers it before the cloud has said anything.
struct UserData
{
    // Empty when nobody is.
    std::string FirebaseUserId;
    // Of the account that was picked last; it stays after a sign-out.
    std::string ProviderUserId;
    bool IsAnonymous = true;

    bool IsAuthenticate() const { return !FirebaseUserId.empty(); }
    std::string ToString() const;
    void Fields(Archive& a);
};

class UserDataProvider
{
public:
    explicit UserDataProvider(Preferences& preferences) : _preferences(preferences) { CurrentData = Load(); }

    UserData CurrentData;
    // A record that cannot be read is that of nobody; the first state report fills it again.
    UserData Load() const;
    void Save();

private:
    Preferences& _preferences;
};
