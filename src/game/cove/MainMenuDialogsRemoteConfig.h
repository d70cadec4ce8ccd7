#pragma once

#include "base/enums/Enum.h"
#include "kit/config/documents/JsonConfig.h"

ENUM(
    MainMenuDialogType, None = 0, NotificationAppStart = 1, Calendar = 2, RewardRoad = 3, Promotion = 4, PiggyBank = 5,
    RuvuvovodUpdate = 6, FakeContest = 7, DepthSecretsNewGameMode = 8, CustomDialog = 9)

// What the main menu offers in each session of a day, besides its fixed dialogs. After the last entry, the list starts
// over.
class MainMenuDialogsRemoteConfig : public JsonConfig<std::vector<std::string>>
{
public:
    MainMenuDialogsRemoteConfig() : JsonConfig("main_menu_dialogs") {}

    // An unknown name is None.
    std::vector<MainMenuDialogType> GetConfigDataAsEnumArray() const
    {
        std::vector<MainMenuDialogType> types;
        for (const std::string& name : GetConfigData())
            types.push_back(TryParseEnum<MainMenuDialogType>(name).value_or(MainMenuDialogType::None));
        return types;
    }

    std::vector<std::string> FindUnknownMembers(const Json& config) const override
    {
        return UnknownMembers<std::vector<MainMenuDialogType>>(config);
    }
};
