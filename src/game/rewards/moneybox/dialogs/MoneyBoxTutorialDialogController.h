#pragma once

#include "engine/nodes/Component.h"
#include "kit/dialogs/BaseDialogController.h"

#include <vector>

class Label;
class LocalizationUtils;
struct Place;

// Shows a found word, as a symbol for playing levels.
class MoneyBoxTutorialDialogView : public Component
{
public:
    // Five tiles side by side, as high as the place.
    static MoneyBoxTutorialDialogView& Build(Node& parent, const Place& place);

    // Writes the word in the player's language.
    void Setup();

private:
    Service<const LocalizationUtils> _texts;
    std::vector<Ref<Label>> _lettersText;
};

// Explains the money box in three steps.
class MoneyBoxTutorialDialogController : public BaseDialogController
{
public:
    static MoneyBoxTutorialDialogController& Build(Node& parent);

    void OnSetup() override { _view->Setup(); }

private:
    Ref<MoneyBoxTutorialDialogView> _view;
};
