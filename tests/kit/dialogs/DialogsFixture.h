#pragma once

#include "app/composition/Composition.h"
#include "app/journeys/JourneyWorld.h"
#include "base/log/ExceptionLog.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/save/FirestoreSyncHandler.h"
#include "game/daily/starday/DailyMechanicsController.h"
#include "game/notifications/NotificationAppLaunchHandler.h"
#include "game/notifications/NotificationPlatform.h"
#include "game/notifications/NotificationsConfig.h"
#include "game/notifications/NotificationsManager.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/screens/router/GameRouterController.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamPlayer.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/DialogSurroundings.h"

#include <gtest/gtest.h>

// Two dialogs without anything in them.
class FirstDialog : public BaseDialogController
{
public:
    static FirstDialog& Build(Node& parent) { return AddDialog<FirstDialog>(parent, {}); }
};

class SecondDialog : public BaseDialogController
{
public:
    static SecondDialog& Build(Node& parent) { return AddDialog<SecondDialog>(parent, {}); }
    bool IsCancelable() const override { return CanBeCancelled; }

    bool CanBeCancelled = true;
};

class NoReminders : public Object, public INotificationsManager
{
public:
    bool IsInitedAndGranted() const override { return false; }
    void UpdateScheduleAll() override {}
    void UpdateSchedule(const std::vector<NotificationIntervalType>&) override {}
    void SetNotification(const std::string&, NotificationIntervalType, int) override {}
    void HideAllNotifications() override {}
};

// The game with two empty screens and its dialogs; nothing opens by itself.
class DialogsFixture : public testing::Test
{
protected:
    class World : public JourneyWorld
    {
    public:
        void StartGame(App& app) override
        {
            JourneyWorld::StartGame(app);
            app.Show("Dialogs", BuildStage);
        }
    };

    struct NoBanner : Object, IDialogsBanner
    {
        void Show() override {}
        void Hide() override {}
    };

    DialogsFixture()
    {
        Player.Start({.Size = {540, 960}});
        Player.Run(0.1);
    }
    ~DialogsFixture() override
    {
        Player.Run(3);
        for (const std::string& locker : Get<InputController>().DescribeLockers())
            ADD_FAILURE() << "input is still locked by " << locker;
        for (const std::string& exception : ExceptionLog::Entries())
            ADD_FAILURE() << exception;
        ExceptionLog::Clear();
    }

    static void BuildStage(Stage& stage)
    {
        InstallPlayerServices(stage.Services);
        InstallSounds(stage.Services);
        InstallOffers(stage.Services);
        InstallEventMachine(stage.Services);
        stage.Services.Bind<MoneyBoxController>();
        stage.Services.Bind<NotificationConfigProvider>();
        stage.Services.Bind<DummyNotification, INotificationPlatform>();
        stage.Services.Bind<NoReminders, INotificationsManager>();
        stage.Services.Bind<NotificationAppLaunchHandler>();
        stage.Services.Bind<TeamPlayer>();
        stage.Services.Bind<FirestoreTeamsController, IAccountTeam>();
        stage.Services.Bind<FirestoreSyncHandler>();
        stage.Services.Bind<FirestoreSyncController>();
        stage.Services.Bind<NoBanner, IDialogsBanner>();
        stage.Services.Bind<RouterViewConfig>();
        stage.Services.Bind<GameRouterController, IDialogsScreen>();
        Node& root = stage.Nodes.Root();
        RouterView::AddTo(root.AddNode("GameLevel"), RouterElementType::GameLevel);
        Node& menu = root.AddNode("MainMenu");
        AddButton(menu, Place::Center({560, 168}), Coral, "Play");
        RouterView::AddTo(menu, RouterElementType::MainMenu);
        stage.Services.BindInstance(DailyMechanicsController::Build(root));
        InstallDialogs(stage.Services, root);
        auto& pool = stage.Services.Get<DialogsPool>();
        pool.AddTemplate<FirstDialog>();
        pool.AddTemplate<SecondDialog>();
    }

    template <class T>
    T& Get()
    {
        return Player.Services().Get<T>();
    }
    template <class T>
    T& Open()
    {
        T& dialog = Dialogs().ShowDialog<T>();
        Player.Run(1);
        return dialog;
    }
    template <class T>
    bool IsOpen()
    {
        return Dialogs().GetDialog<T>() != nullptr;
    }
    DialogsManager& Dialogs() { return Get<DialogsManager>(); }

    void PressBack(double seconds = 1)
    {
        Player.Game().Pointer().PressBack();
        Player.Run(seconds);
    }

    World Surroundings;
    JourneyPlayer Player{Surroundings};
};
