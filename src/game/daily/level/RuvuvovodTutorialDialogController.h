#pragma once

#include "base/events/Event.h"
#include "engine/tweens/Sequence.h"
#include "game/analytics/RuvuvovodOpenPlace.h"
#include "kit/dialogs/BaseDialogController.h"
#include "kit/texts/Phrase.h"
#include "kit/widgets/controls/Buttons.h"

class ABTestLocalizationHelper;
class AppAnalytics;
class Button;
class GameRouterController;
class InputController;
class Label;
class LocalizationUtils;
class TutorialsController;

// Explains the daily level on two pages: the fish, and what their stars bring.
class RuvuvovodTutorialDialogController : public BaseDialogController
{
public:
    static RuvuvovodTutorialDialogController& Build(Node& parent);

    // Raised when the dialog has closed after the player chose to play. Each listener is called only once.
    Event<> OnPlayPressed;

    // Without isExplanationOnly, the last button offers to play and raises OnPlayPressed.
    void SetupDialog(bool isExplanationOnly, bool isClosable, RuvuvovodOpenPlace place);

    bool IsStayBanner() const override;
    bool IsCancelable() const override { return _isClosable || !_isFirstScreen; }

protected:
    void OnCloseButtonClicked() override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void AddFishPage(Node& page);
    void UpdatePreviewWord();
    void ShowFirstTutorial();
    void ShowSecondTutorial();
    Sequence GetButtonTransition(ButtonKind kind, Phrase text);
    void OnActionButtonClick();
    void RaisePlayPressed();

    Ref<Node> _pages;
    std::vector<Ref<Label>> _previewLetters;
    Ref<Button> _actionButton;
    Service<GameRouterController> _router;
    Service<TutorialsController> _tutorials;
    Service<const LocalizationUtils> _texts;
    Service<const ABTestLocalizationHelper> _abTestTexts;
    Service<AppAnalytics> _analytics;
    Service<InputController> _input;
    bool _isFirstScreen = true;
    bool _isExplanationOnly = true;
    bool _isClosable = true;
};
