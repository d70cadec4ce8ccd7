#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/GoodsChecks.h"

// At which time of its day a reminder comes: a fixed one, that of the day's first session, or the present one.
ENUM(NotificationShowTimeType, Default, First, Last)
ENUM(OpenByNotificationAnimatorType, Single, Chest)

struct NotificationInfoConfig
{
    // Names the layout.
    std::string ConfiguratorId;
    NotificationShowTimeType ShowTimeType = NotificationShowTimeType::Default;
    // "19:00:00"
    std::string ShowLockTime;

    void Fields(Archive& a)
    {
        a("ConfiguratorId", ConfiguratorId);
        a("ShowTimeType", ShowTimeType);
        a("ShowLockTime", ShowLockTime);
    }
};

struct NotificationBaseViewConfig
{
    std::string TitleKey;
    std::vector<std::string> TitleVariableIds;
    std::string MessageKey;
    std::vector<std::string> MessageVariableIds;
    std::optional<std::string> SmallIconId;
    std::optional<std::string> LargeIconId;

    void Fields(Archive& a)
    {
        a("TitleKey", TitleKey);
        a("TitleVariableIds", TitleVariableIds);
        a("MessageKey", MessageKey);
        a("MessageVariableIds", MessageVariableIds);
        a("SmallIconId", SmallIconId);
        a("LargeIconId", LargeIconId);
    }
};

struct NotificationRewardConfig
{
    OpenByNotificationAnimatorType Type = OpenByNotificationAnimatorType::Single;
    GoodsMap Container;

    void Check() const { RefuseIf(!GivesSomething(Container), "the gift is empty"); }

    void Fields(Archive& a)
    {
        a("Type", Type);
        a("Container", Container);
    }
};

struct OpenAppDialogViewConfig
{
    std::string TitleKey;
    std::string MessageKey;
    std::string IconId;

    void Fields(Archive& a)
    {
        a("TitleKey", TitleKey);
        a("MessageKey", MessageKey);
        a("IconId", IconId);
    }
};

struct NotificationConfig
{
    NotificationInfoConfig Info;
    std::optional<NotificationBaseViewConfig> View;
    std::optional<NotificationRewardConfig> Reward;
    std::optional<OpenAppDialogViewConfig> OpenDialogView;

    void Fields(Archive& a)
    {
        a("Info", Info);
        a("View", View);
        a("Reward", Reward);
        a("OpenDialogView", OpenDialogView);
    }
};

struct NotificationsConfig
{
    // A new player is left alone for so long.
    int FirstShowDelayHours = 0;
    OrderedMap<std::string, NotificationConfig> Notifications;

    void Fields(Archive& a)
    {
        a("FirstShowDelayHours", FirstShowDelayHours);
        a("Notifications", Notifications);
    }
};

class NotificationsRemoteConfig : public JsonConfig<NotificationsConfig>
{
public:
    NotificationsRemoteConfig() : JsonConfig("local_notifications_config") {}
};

// The reminders that exist now; the document itself only takes newer versions.
class NotificationConfigProvider : public Object
{
public:
    explicit NotificationConfigProvider(const NotificationsRemoteConfig& document) : _document(document) {}

    const std::optional<JsonConfigVersion>& Version() const { return _document.Version(); }
    const NotificationsConfig& Config() const { return _document.GetConfigData(); }

private:
    const NotificationsRemoteConfig& _document;
};
