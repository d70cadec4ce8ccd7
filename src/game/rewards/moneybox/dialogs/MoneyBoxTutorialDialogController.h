#pragma once

#include "engine/nodes/Component.h"
#include "kit/dialogs/BaseDialogController.h"

#include <vector>

class Label;
class LocalizationUtils;
struct Place;

// A found word, as a sign for playing levels.
class MoneyBoxTutorialDialogView : public Component
{
public:
    // Five tiles side by side, as high as the place.
    static MoneyBoxTutorialDialogView& Build(Node& parent, const Place& place);

    // Writes it in the player's language.
    void Setup();

private:
    Service<const LocalizationUtils> _texts;
    std::vector<Ref<Label>> _lettersText;
};

// Tells in three steps how the money box fills.
class MoneyBoxTutorialDialogController : public BaseDialogController
{
public:
    static MoneyBoxTutorialDialogController& Build(Node& parent);

    void OnSetup() override { _view->Setup(); }

private:
    Ref<MoneyBoxTutorialDialogView> _view;
};
