#include "kit/dialogs/DialogsFixture.h"

#include "game/analytics/RecordedReports.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"

namespace
{
class DialogsTest : public DialogsFixture
{
protected:
    struct Count : Object
    {
        void Add() { ++Value; }
        int Value = 0;
    };

    template <class T = NotificationDialog>
    T& Toast(const std::string& text = "Hello")
    {
        T& toast = Dialogs().ShowNotification<T>(DialogNotificationScreen::MainMenuScreen);
        toast.SetupDialog(text);
        return toast;
    }
};
}

TEST_F(DialogsTest, TheBackKeyClosesOneAfterTheOther)
{
    Open<FirstDialog>();
    Open<SecondDialog>();
    EXPECT_EQ(Get<RecordedReports>().FindEvent("dialog_open")->Parameters.At("name"), "SecondDialog");
    EXPECT_THROW(Player.Tap("Play"), std::exception);

    PressBack();
    EXPECT_TRUE(IsOpen<FirstDialog>());
    EXPECT_FALSE(IsOpen<SecondDialog>());
    const Object first;
    auto second = std::make_unique<Object>();
    Dialogs().LockBackButton(first);
    Dialogs().LockBackButton(*second);
    Dialogs().UnlockBackButton(first);
    PressBack();
    EXPECT_TRUE(IsOpen<FirstDialog>());
    second.reset();
    PressBack();
    EXPECT_FALSE(Dialogs().IsExistDialogs());
    Player.Tap("Play");
}

TEST_F(DialogsTest, SomeCannotBeCancelled)
{
    auto& dialog = Open<SecondDialog>();
    dialog.CanBeCancelled = false;
    PressBack();
    Player.Tap("CloseButton");
    dialog.OnBackgroundClick();
    Player.Run(1);
    EXPECT_TRUE(IsOpen<SecondDialog>());

    Dialogs().CloseDialog(dialog);
    Player.Run(1);
    EXPECT_FALSE(IsOpen<SecondDialog>());
    dialog.CanBeCancelled = true;
}

// The same instance opens again while the event about the end of its first use is still being raised.
TEST_F(DialogsTest, ADialogCanBeOpenedAgainWhenItHasClosed)
{
    Count closed;
    Open<FirstDialog>().OnClosed.Add(
        &Dialogs(),
        [&closed](DialogsManager& dialogs) { dialogs.ShowDialog<FirstDialog>().OnClosed.Add(&closed, &Count::Add); });
    Dialogs().CloseDialog<FirstDialog>();
    Player.Run(1.5);
    EXPECT_TRUE(IsOpen<FirstDialog>());
    EXPECT_EQ(closed.Value, 0);
    PressBack();
    EXPECT_EQ(closed.Value, 1);
}

TEST_F(DialogsTest, TheScreenCanBeTouchedAfterDialogsAndToast)
{
    Open<FirstDialog>();
    Open<SecondDialog>();
    Toast(std::string(200, 'x'));
    Player.Run(1);
    PressBack();
    EXPECT_FALSE(IsOpen<SecondDialog>());
    EXPECT_TRUE(IsOpen<FirstDialog>());
    PressBack();
    EXPECT_FALSE(Dialogs().IsExistDialogs());
    EXPECT_TRUE(IsOpen<NotificationDialog>());
    Dialogs().CloseAllToasts();
    Player.Tap("Play");
}

TEST_F(DialogsTest, ADialogGoesWithItsReasonAsSoonAsItCanBeClosed)
{
    Count closed;
    bool isDue = true;
    auto& dialog = Open<SecondDialog>();
    dialog.StayWhile([&] { return isDue; });
    dialog.OnClosed.Add(&closed, &Count::Add);
    dialog.CanBeCancelled = false;
    Player.Run(1);
    isDue = false;
    Player.Run(1);
    EXPECT_TRUE(IsOpen<SecondDialog>());
    dialog.CanBeCancelled = true;
    Player.Run(1);
    EXPECT_FALSE(IsOpen<SecondDialog>());
    EXPECT_EQ(closed.Value, 1);

    // The old condition no longer applies when the dialog is opened again, and one that is false from the start does
    // not close it.
    Open<SecondDialog>();
    Player.Run(1);
    EXPECT_TRUE(IsOpen<SecondDialog>());
    Dialogs().GetDialog<SecondDialog>()->StayWhile([&] { return isDue; });
    Player.Run(1);
    EXPECT_TRUE(IsOpen<SecondDialog>());
}

TEST_F(DialogsTest, ADialogCanGoWhileItComes)
{
    Count shown, closed;
    auto& first = Dialogs().ShowDialog<FirstDialog>({&shown, &Count::Add});
    first.OnClosed.Add(&closed, &Count::Add);
    Player.Run(0.1);
    Dialogs().CloseDialog(first);
    EXPECT_EQ(shown.Value, 1);
    Player.Run(1);
    EXPECT_EQ(closed.Value, 1);
    Player.Tap("Play");

    Open<SecondDialog>();
    Dialogs().ShowDialog<FirstDialog>({&shown, &Count::Add}).OnClosed.Add(&closed, &Count::Add);
    Player.Run(0.1);
    Dialogs().CloseAllDialogsImmediately<FirstDialog>();
    Player.Run(1);
    EXPECT_EQ(shown.Value, 1);
    EXPECT_EQ(closed.Value, 1);
    Player.Tap("CloseButton");
    Player.Run(1);
    Player.Tap("Play");
}

TEST_F(DialogsTest, AToastStaysAsLongAsItTakesToRead)
{
    // The time depends on the number of letters, not bytes: 1.5 seconds, and one more for forty letters.
    std::string text;
    for (int i = 0; i < 40; ++i)
        text += "ж";
    Toast(text);
    Player.Run(2.4);
    EXPECT_TRUE(IsOpen<NotificationDialog>());
    Player.Run(0.2);
    EXPECT_FALSE(IsOpen<NotificationDialog>());
}

TEST_F(DialogsTest, OnALevelAToastLiesOnTheFreeStrip)
{
    Node& strip = Player.Find("MainMenu").AddNode("Strip", Place::Bottom({400, 96}, 836));
    Dialogs().SetLevelStrip(strip);
    const auto isOnStrip = [&](DialogNotificationScreen screen)
    {
        auto& toast = Dialogs().ShowNotification(screen);
        toast.SetupDialog("Hello");
        Player.Run(1);
        const Vec2 distance = toast.GetNode().FindInSubtree<Image>()->GetNode().WorldCenter() - strip.WorldCenter();
        return std::hypot(distance.X, distance.Y) < 1;
    };
    EXPECT_TRUE(isOnStrip(DialogNotificationScreen::HeaderOutScreen));
    EXPECT_FALSE(isOnStrip(DialogNotificationScreen::DialogScreen));
    strip.SetActive(false);
    EXPECT_FALSE(isOnStrip(DialogNotificationScreen::HeaderOutScreen));
}

TEST_F(DialogsTest, OneToastIsVisible)
{
    Toast("First");
    Player.Run(1.4);
    Toast("Second");
    Player.Tap("Play");
    // The time of the first toast is over.
    Player.Run(0.5);
    EXPECT_EQ(Dialogs().ActiveDialogs().size(), 1);
    EXPECT_FALSE(Dialogs().IsExistDialogs());

    auto& toast = Toast<LayerNotificationDialog>().SetSortingLayerAndOrder(Layer::Loading, 100);
    EXPECT_EQ(Dialogs().ActiveDialogs().size(), 1);
    EXPECT_EQ(toast.GetNode().OwnLayer()->Id, Layer::Loading);
    Open<FirstDialog>().CloseDialog();
    EXPECT_TRUE(Dialogs().ActiveDialogs().empty());
    EXPECT_FALSE(toast.GetNode().OwnLayer());
}
