#pragma once

#include <string>

class Archive;
class Preferences;

// Who is signed in, as the device remembers it before the cloud has said anything.
struct UserData
{
    // Empty while nobody is signed in.
    std::string FirebaseUserId;
    // The account that was picked last. It is kept after signing out.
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
    // An unreadable record counts as nobody being signed in, until the cloud first reports the user.
    UserData Load() const;
    void Save();

private:
    Preferences& _preferences;
};
