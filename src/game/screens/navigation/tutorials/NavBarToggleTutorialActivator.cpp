#include "game/screens/navigation/tutorials/NavBarToggleTutorialActivator.h"

#include "game/widgets/Cards.h"

void NavBarToggleTutorialActivator::SetText(const char* key)
{
    Node& pointer = GetNode().AddNode("Pointer", Place::Top({0, 0}));
    pointer.SetLayer(Layer::Tutorial, 2);
    pointer.SetActive(false);
    _pointer = pointer;
    Image& tip = AddTip(pointer, Place::Bottom({620, 200}, 190), 310);
    AddLabel(tip.GetNode(), Place::Fill(40, 24, 40, 32), Style::Body, key);
    _hand = AddImage(pointer, Place::Bottom({120, 120}, 30), "icons/hand").GetNode();
}

bool NavBarToggleTutorialActivator::ShowTutorial(const Callback<bool>& onConfirm)
{
    _onConfirm = onConfirm;
    _pointer->SetActive(true);
    _pointing.Kill();
    _pointing = Tween::MoveY(*_hand, 6, 0.5f).SetEase(Ease::InOutSine).SetLoops(-1, Loop::Yoyo);
    return true;
}

void NavBarToggleTutorialActivator::ResetTutorial()
{
    _pointing.Kill();
    _pointer->SetActive(false);
}

void NavBarToggleTutorialActivator::OnConfirmTutorial()
{
    ResetTutorial();
    _onConfirm(true);
}
