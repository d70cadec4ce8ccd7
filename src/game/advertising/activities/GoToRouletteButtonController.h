#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"

class BaseDialogController;
class Button;
class DialogsManager;
class Image;
class GameElements;

// A row that leads from its dialog to the lucky helm. While the helm is locked, the row is grey and a tap says so.
class GoToRouletteButtonController : public Component
{
public:
    static GoToRouletteButtonController& Build(Node& parent, const Place& place);

    void Setup(BaseDialogController& dialogFrom, Callback<> beforeClose);
    bool IsUnlocked() const;
    void ChangeEnabled();

    void OnCreate() override;

private:
    void OnClick();

    Service<DialogsManager> _dialogs;
    Service<const GameElements> _elements;
    Ref<Image> _helm;
    Ref<Button> _button;
    Ref<BaseDialogController> _dialogFrom;
    Callback<> _beforeClose;
};
