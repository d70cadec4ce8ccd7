#include "kit/dialogs/DialogsFixture.h"

#include "game/profile/avatars/AvatarsService.h"
#include "game/profile/ProfilePlayerSettings.h"
#include "game/profile/TextValidator.h"
#include "game/profile/UserProfileProvider.h"
#include "kit/application/GlobalEventManager.h"

namespace
{
class ProfileTest : public DialogsFixture
{
protected:
    const std::vector<ProfileAvatar>& Avatars()
    {
        return Get<IAvatarsService>().GetAvatars(Get<IUserProfileProvider>().GetUserProfile());
    }

    // The ids of the bought ones, as they are saved.
    std::vector<int> Bought()
    {
        std::vector<int> ids;
        for (const ProfileAvatar& avatar : Get<ProfilePlayerSettings>().GetAvatarSettings())
            if (avatar.IsUnlocked && !avatar.IsAnonymous)
                ids.push_back(avatar.Id);
        return ids;
    }
};
}

TEST_F(ProfileTest, IsSavedInItsKnownForm)
{
    auto& settings = Get<ProfilePlayerSettings>();
    settings.SetUserProfile({"Ida", GenderType::Female, {7, false, true, ProfileAvatarTier::Tier2, 300, true}});
    EXPECT_EQ(
        settings.StoreState(), R"({"Name":"Ida","Gender":"Female","ProfileAvatar":)"
                               R"({"Id":7,"IsAnonymous":false,"Tier":2,"IsUnlocked":true},"IsAnonymous":false})");
    EXPECT_EQ(
        WriteRecord(settings.GetSnapshot()),
        R"({"Name":"Ida","Gender":2,"Avatar":{"Id":7,"IsAnonymous":false,"IsUnlocked":true,"Tier":2},)"
        R"("AvatarSettingsList":[]})");
}

TEST_F(ProfileTest, ARestoreKeepsWhatWasBoughtElsewhere)
{
    Get<IAvatarsService>().ChangeAvatar(Avatars()[1]);

    // The chosen portrait comes from a newer version of the game.
    const ProfileAvatar whale{11, false, true, ProfileAvatarTier::Tier3};
    const ProfileAvatar newer{40, false, true, ProfileAvatarTier::Tier3};
    Get<ProfilePlayerSettings>().SetSnapshot({"Finja", GenderType::Female, AvatarSettings::Of(newer), {whale, newer}});
    Get<GlobalEventManager>().OnPlayerSettingsRestored(false);
    EXPECT_EQ(Get<IUserProfileProvider>().GetUserProfile().Name, "Finja");
    EXPECT_TRUE(Avatars()[0].IsCurrent);

    Get<IAvatarsService>().ChangeAvatar({.Id = 10});
    EXPECT_EQ(Bought(), (std::vector{10, 11, 40}));
}

TEST_F(ProfileTest, EveryBrokenRuleIsReported)
{
    const TextValidator& validator = Get<TextValidator>();
    std::vector<TextValidationError> errors;
    const std::pair<const char*, size_t> names[] = {
        {"Ida", 1}, {"Ida!", 1}, {"I!", 2}, {"Ida_7-Ä", 0}, {"ab😀", 1}, {"    ", 1}, {"you are a real sh1t", 3}};
    for (const auto& [name, count] : names)
    {
        EXPECT_EQ(validator.ValidatePlayerName(name, errors), count == 0) << name;
        EXPECT_EQ(errors.size(), count) << name;
    }

    EXPECT_TRUE(validator.ValidateChatMessage(std::string(100, '!'), errors));
    EXPECT_FALSE(validator.ValidateChatMessage(std::string(99, '!') + "😀", errors));
    EXPECT_EQ(errors.at(0), (TextValidationError{"Teams.Chat.Message.Notification.BadInput1", {100}}));
    EXPECT_FALSE(validator.ValidateChatMessage("", errors));
}
