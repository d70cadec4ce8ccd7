#include "game/screens/navigation/tutorials/NavBarToggleTutorialActivator.h"

#include "game/effects/TutorialCursorView.h"
#include "game/widgets/Cards.h"

void NavBarToggleTutorialActivator::SetText(const char* key)
{
    Node& pointer = GetNode().AddNode("Pointer", Place::Top({0, 0}));
    pointer.SetLayer(Layer::Tutorial, 2);
    pointer.SetActive(false);
    _pointer = pointer;
    Image& tip = AddTip(pointer, Place::Bottom({620, 200}, 190), 310);
    AddLabel(tip.GetNode(), Place::Fill(40, 24, 40, 32), Style::Body, key);
    AddTutorialCursor(pointer, Place::Bottom({}, 30));
}

bool NavBarToggleTutorialActivator::ShowTutorial(const Callback<bool>& onConfirm)
{
    _onConfirm = onConfirm;
    _pointer->SetActive(true);
    return true;
}

void NavBarToggleTutorialActivator::ResetTutorial()
{
    _pointer->SetActive(false);
}

void NavBarToggleTutorialActivator::OnConfirmTutorial()
{
    ResetTutorial();
    _onConfirm(true);
}
