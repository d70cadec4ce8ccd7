#pragma once

#include "engine/tweens/Sequence.h"
#include "game/daily/DailyLevelAnimationConfigs.h"
#include "game/daily/DailyMechanicType.h"
#include "kit/dialogs/BaseDialogController.h"
#include "kit/texts/Phrase.h"

class AppAnalytics;
class DailyMechanicPlayerSettings;
class DailyMechanicsController;
class IDailyMechanicInfoView;
class Image;
class PlayerSettings;
class StarDayInfoView;
class Toggle;
class UIElementsPool;

// Provides what differs between the bonus rules in their dialog. Throws for None.
class DialogElementsFactory : public Component
{
public:
    IDailyMechanicInfoView& CreateInfoView(DailyMechanicType type, Node& container);
    void DestroyInfoView(DailyMechanicType type);
    Color GetTitleColor(DailyMechanicType type) const;
    AudioName GetDialogInAudio(DailyMechanicType type) const;

private:
    const StarDayMechanicConfig _starDayConfig;
    Service<UIElementsPool> _pool;
    Ref<StarDayInfoView> _infoView;
};

// Explains the bonus rule of the day on two pages. It opens by itself until it is closed with "Don't show again"
// switched on, as it is at first.
class DailyMechanicTutorialDialogController : public BaseDialogController
{
public:
    static DailyMechanicTutorialDialogController& Build(Node& parent);

    void OnReset() override;

protected:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void Setup();
    void OnActionClick();
    void ShowFirstTutorialScreen();
    void ShowSecondTutorialScreen();
    Sequence PlayButtonTransition();
    void SetButtonText(Phrase text);

    Service<DailyMechanicsController> _mechanics;
    Service<DailyMechanicPlayerSettings> _settings;
    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;

    Ref<DialogElementsFactory> _dialogElementsFactory;
    Ref<Image> _titleBackground;
    Ref<Node> _tutorialScreensContainer;
    Ref<Button> _actionButton;
    Ref<Toggle> _dontShowToggle;

    Ref<IDailyMechanicInfoView> _infoView;
    Tween _turning;
    DailyMechanicType _currentMechanicType = DailyMechanicType::None;
    bool _isFirstScreen = true;
};
