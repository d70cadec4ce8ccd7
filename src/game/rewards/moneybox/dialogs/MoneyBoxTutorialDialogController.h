#pragma once

#include "engine/nodes/Component.h"
#include "kit/dialogs/BaseDialogController.h"

#include <string>
#include <vector>

class Label;
class LocalizationUtils;
struct Place;

// A found word, as a sign for playing levels.
class MoneyBoxTutorialDialogView : public Component
{
public:
    static constexpr const char* RussianLocalizationMessage = "слова";
    static constexpr const char* OtherLocalizationMessage = "words";

    // Five tiles side by side, as high as the place.
    static MoneyBoxTutorialDialogView& Build(Node& parent, const Place& place);

    void Setup();
    void SetMessage(const std::string& locale);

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
