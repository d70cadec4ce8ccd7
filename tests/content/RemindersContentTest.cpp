#include "base/files/WholeFile.h"
#include "game/notifications/gift/LocalNotificationsSpriteConfig.h"
#include "game/notifications/NotificationsHelper.h"
#include "kit/config/ConfigurationFixture.h"
#include "SourceFolder.h"

#include <regex>

using RemindersContentTest = ConfigurationFixture;

TEST_F(RemindersContentTest, WhateverTheScriptNamesCanBeShown)
{
    Start();
    Steps(20);
    const auto& reminders = Get<NotificationsRemoteConfig>().GetConfigData().Notifications;
    const std::string script = Get<RemoteConfigService>().SelectNotificationLuaScript();
    const std::regex named("return \"(\\w+)\"");
    std::set<std::string> ids;
    for (std::sregex_iterator id(script.begin(), script.end(), named), end; id != end; ++id)
        ids.insert((*id)[1]);
    const std::vector<std::string> known = reminders.Keys();
    EXPECT_EQ(ids, std::set(known.begin(), known.end()));

    const std::filesystem::path content = SourceFolder() / "content";
    const Json texts = Json::Parse(ReadWholeFile(content / "texts/en.json").value());
    for (const auto& [id, reminder] : reminders)
    {
        EXPECT_TRUE(NotificationsHelper::TryGetIntervalByShowTime(reminder.Info.ShowLockTime)) << id;
        EXPECT_EQ(reminder.View.has_value(), reminder.Info.ConfiguratorId == "notification_base") << id;
        if (const auto& view = reminder.View)
            EXPECT_TRUE(texts.Find(view->TitleKey) && texts.Find(view->MessageKey)) << id;
        if (const auto& dialog = reminder.OpenDialogView)
        {
            EXPECT_TRUE(texts.Find(dialog->TitleKey) && texts.Find(dialog->MessageKey)) << id;
            EXPECT_TRUE(reminder.Reward && !reminder.Reward->Container.IsEmpty()) << id;
            const std::string picture = LocalNotificationsSpriteConfig::GetContentImageSprite(dialog->IconId);
            EXPECT_TRUE(std::filesystem::exists(content / "art" / (picture + ".svg"))) << id;
        }
    }
}
