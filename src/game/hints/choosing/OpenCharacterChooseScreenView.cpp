#include "game/hints/choosing/OpenCharacterChooseScreenView.h"

#include "game/play/panel/ControlPanel.h"
#include "kit/effects/CrossFade.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

namespace
{
// Above the middle of the control panel, on phones and tablets.
constexpr float ScreenPositionByDeviceCategory[] = {40, 24};
constexpr int OrderAboveBoard = 3;
}

OpenCharacterChooseScreenView& OpenCharacterChooseScreenView::Build(Node& parent)
{
    Node& root = parent.AddNode("ChooseScreen", Place::Center({720, 420}));
    root.SetLayer(Layer::Tutorial, OrderAboveBoard);
    auto& view = root.Add<OpenCharacterChooseScreenView>();

    Node& card = AddCard(root, Place::TopRow(232)).GetNode();
    AddImage(card, Place::Left({128, 128}, 36, 4), "icons/hint-crab");
    view._text = AddParagraph(card, Place::Fill(184, 16, 36, 24));

    view._cancelButton = AddButton(
        root, Place::Bottom({440, 136}), ButtonKind::Paper, "Hint.OpenCharacter.Cancel", {.Name = "CancelButton"});
    view._cancelButton->OnClick.Add(&view, [](auto& self) { Callback<>(self._onCancelClick)(); });

    // The node is centred on the letter; the image is offset so that the fingertip touches it.
    view._tutorialCursor = root.AddNode("Cursor", Place::Center({}));
    view._tutorialCursor->SetLayer(Layer::Tutorial, OrderAboveBoard);
    AddTutorialCursor(*view._tutorialCursor, Place::Center({}, {92, -48})).GetNode().SetRotation(45);
    return view;
}

void OpenCharacterChooseScreenView::Setup(Callback<> onCancel, Phrase text)
{
    _onCancelClick = std::move(onCancel);
    SetText(*_text, std::move(text));
    const DeviceCategory category = GetNode().FindInAncestors<ControlPanel>()->Category();
    GetNode().SetPosition({0, ScreenPositionByDeviceCategory[size_t(category)]});
    _tutorialCursor->SetActive(false);
}

void OpenCharacterChooseScreenView::ShowChooseScreen(bool isTutorial, bool isRewarded)
{
    _cancelButton->GetNode().SetActive(!isTutorial && !isRewarded);
    GetNode().SetOpacity(0);
    FadeIn(GetNode());
}

void OpenCharacterChooseScreenView::PlaceTutorialCursor(Node& target)
{
    _tutorialCursor->SetParent(target);
    FadeIn(*_tutorialCursor);
}

void OpenCharacterChooseScreenView::HideChooseScreen()
{
    FadeOut(*_tutorialCursor);
    FadeOut(GetNode()).OnKill(_screens->MakeReturnCallback(*this));
}

void OpenCharacterChooseScreenView::OnReset()
{
    _tutorialCursor->SetParent(GetNode());
    _onCancelClick = {};
}
