#include "game/notifications/texts/AndroidNotificationConfigurators.h"

#include "base/json/Records.h"
#include "base/text/Letters.h"
#include "game/levels/LevelInfoState.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
constexpr const char* ReminderSmallIcon = "ic_kvh";

struct AndroidNotificationBaseViewData : NotificationViewInfo
{
    void Fields(Archive& a)
    {
        a("title", Title);
        a("message", Message);
        a("smallIconId", SmallIconId);
        a("largeIconId", LargeIconId);
    }
};

struct AndroidNotificationCalendarResetViewInfo
{
    std::string Message;
    std::string SmallIconId = ReminderSmallIcon;
    std::string DayTitle;
    int DayNumber = 0;
    std::string ResetDateString;

    void Fields(Archive& a)
    {
        a("message", Message);
        a("smallIconId", SmallIconId);
        a("dayTitle", DayTitle);
        a("dayNumber", DayNumber);
        a("resetDateString", ResetDateString);
    }
};

struct AndroidNotificationLevelHelpViewInfo
{
    std::vector<std::string> Words;
    std::string Title;
    std::string Message;
    std::string SmallIconId = ReminderSmallIcon;

    void Fields(Archive& a)
    {
        a("words", Words);
        a("title", Title);
        a("message", Message);
        a("smallIconId", SmallIconId);
    }
};
}

AndroidNotificationConfiguratorFactory::AndroidNotificationConfiguratorFactory(
    std::vector<IAndroidNotificationConfigurator*> configurators)
{
    for (const IAndroidNotificationConfigurator* configurator : configurators)
        _configurators.Add(configurator->GetId(), configurator);
}

const IAndroidNotificationConfigurator* AndroidNotificationConfiguratorFactory::Find(const std::string& id) const
{
    return _configurators.Contains(id) ? _configurators.At(id) : nullptr;
}

std::string AndroidNotificationBaseConfigurator::GetViewData(const NotificationViewInfo& viewInfo) const
{
    return WriteRecord(AndroidNotificationBaseViewData{viewInfo});
}

std::string AndroidNotificationCalendarResetConfigurator::GetViewData(const NotificationViewInfo&) const
{
    return WriteRecord(AndroidNotificationCalendarResetViewInfo{
        .Message = _texts.LocalizedString("Notification.Calendar.Reset.Message"),
        .DayTitle = _texts.LocalizedString("CalendarReward.Dialog.Element.Day"),
        .DayNumber = _calendar.DayProgress + 1,
        .ResetDateString = FormatValue(_calendar.NextRewardDate.Get().AddDays(1), "yyyy-MM-dd HH:mm:ss"),
    });
}

std::string AndroidNotificationLevelHelpConfigurator::GetViewData(const NotificationViewInfo&) const
{
    const std::vector<std::string> words = GetMaskedWords();
    return WriteRecord(AndroidNotificationLevelHelpViewInfo{
        .Words = words,
        .Title = _texts.LocalizedString("Notification.Level.Help.Title"),
        .Message = _texts.LocalizedString("Notification.Level.Help.Message", int(words.size())),
    });
}

std::vector<std::string> AndroidNotificationLevelHelpConfigurator::GetMaskedWords() const
{
    std::vector<std::string> masked;
    for (const auto& word : LevelInfoHelper::DeserializeLevelInfoState(_player.BoardState.Get()).Words)
        if (!word->IsGuessed && !word->Word.empty())
            masked.push_back(GetFirstCharacters(word->Word, 1) + std::string(CountCharacters(word->Word) - 1, '*'));
    return masked;
}
