#pragma once

#include "game/notifications/NotificationPlatform.h"
#include "game/notifications/NotificationsConfig.h"

class LevelCompletionRewardController;
class LocalizationController;
class PlayerSettings;

// A value about the player, such as their level, that can be inserted into the text of a reminder.
class INotificationTextVariable
{
public:
    virtual ~INotificationTextVariable() = default;

    virtual std::string GetId() const = 0;
    virtual std::string GetVariable() const = 0;
};

// Writes title and message of a reminder in the current language.
class NotificationViewFormater : public Object
{
public:
    NotificationViewFormater(const LocalizationController& texts, std::vector<INotificationTextVariable*> variables);

    std::optional<NotificationViewInfo> GetFormatedView(const std::optional<NotificationBaseViewConfig>& view) const;

private:
    // A variable that does not exist leaves its place empty.
    std::string FormatText(const std::string& key, const std::vector<std::string>& ids) const;

    const LocalizationController& _texts;
    OrderedMap<std::string, const INotificationTextVariable*> _variables;
};

// The word of the saved board that lacks the fewest letters.
class UnguessedWordNotificationTextVariable : public Object, public INotificationTextVariable
{
public:
    explicit UnguessedWordNotificationTextVariable(const PlayerSettings& player) : _player(player) {}

    std::string GetId() const override { return "unguessed_word"; }
    std::string GetVariable() const override;

private:
    const PlayerSettings& _player;
};

class TotalLevelNotificationTextVariable : public Object, public INotificationTextVariable
{
public:
    explicit TotalLevelNotificationTextVariable(const PlayerSettings& player) : _player(player) {}

    std::string GetId() const override { return "total_level"; }
    std::string GetVariable() const override;

private:
    const PlayerSettings& _player;
};

class RewardRemainLevelsNotificationTextVariable : public Object, public INotificationTextVariable
{
public:
    explicit RewardRemainLevelsNotificationTextVariable(const LevelCompletionRewardController& rewards)
        : _rewards(rewards)
    {
    }

    std::string GetId() const override { return "reward_remain_levels"; }
    std::string GetVariable() const override;

private:
    const LevelCompletionRewardController& _rewards;
};
