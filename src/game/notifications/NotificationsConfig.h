#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/GoodsChecks.h"

// The time of day at which a reminder is shown. Default: ShowLockTime. Last: the time at which it is planned. First:
// the same, but it is only planned during a first session.
ENUM(NotificationShowTimeType, Default, First, Last)
ENUM(OpenByNotificationAnimatorType, Single, Chest)

struct NotificationInfoConfig
{
    // The id of the layout, as in IAndroidNotificationConfigurator::GetId.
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
    // New players get no reminders during this time after the installation.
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

// Gives access to the current reminders. It need not compare versions, because the document only accepts newer ones.
class NotificationConfigProvider : public Object
{
public:
    explicit NotificationConfigProvider(const NotificationsRemoteConfig& document) : _document(document) {}

    const std::optional<JsonConfigVersion>& Version() const { return _document.Version(); }
    const NotificationsConfig& Config() const { return _document.GetConfigData(); }

private:
    const NotificationsRemoteConfig& _document;
};
