#include "game/play/wheel/CombineCharacterShuffleButtonView.h"

#include "engine/tweens/Tween.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfo.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/play/GameLevelController.h"
#include "game/play/wheel/CombineCharacterController.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
// With fewer letters there is hardly anything to shuffle.
constexpr size_t CharactersToUnlock = 4;
constexpr float ShowDelay = 1;
constexpr float ShowSeconds = 1;
}

CombineCharacterShuffleButtonView& CombineCharacterShuffleButtonView::Build(Node& parent, const Place& place)
{
    Node& node = AddRoundButton(parent, place, "glyphs/shuffle", Colors::Ocean).GetNode();
    node.SetName("ShuffleButton");
    node.FindNode("Face")->FindInSubtree<Image>()->GetNode().SetSize({76, 76});
    return node.Add<CombineCharacterShuffleButtonView>();
}

void CombineCharacterShuffleButtonView::Construct(CombineCharacterController& wheel, LevelEvents& events)
{
    Find<Button>()->OnClick.Add(&wheel, &CombineCharacterController::ShuffleCharacters);
    events.OnLevelStart.Add(this, &CombineCharacterShuffleButtonView::OnLevelStart);
    Hide();
}

void CombineCharacterShuffleButtonView::OnLevelStart(LevelInfo* level)
{
    if (!_config->ShuffleAutoShown())
        return;
    if (_levelController->GameType() != GameType::Base || level->Characters.size() >= CharactersToUnlock)
        Show();
    else
        Hide();
}

void CombineCharacterShuffleButtonView::Unlock()
{
    if (!_config->ShuffleAutoShown())
        Show();
}

void CombineCharacterShuffleButtonView::ShowLocked(int)
{
    if (!_config->ShuffleAutoShown())
        Hide();
}

void CombineCharacterShuffleButtonView::Show()
{
    GetNode().SetActive(true);
    Saved<bool> isKnown = _player->IsGameElementTutorialShown(EnumName(UnLockElementType::GameScreenShuffleButton));
    if (isKnown)
        return;
    isKnown = true;
    GetNode().SetScale(0);
    Tween::Scale(this, 1.f, ShowSeconds).SetDelay(ShowDelay).SetEase(Ease::OutBack);
}
