#include "game/play/meanings/DictionaryButtonView.h"

#include "engine/tweens/Sequence.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/LevelStateType.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfo.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/play/meanings/DictionaryDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/controls/Buttons.h"

DictionaryButtonView& DictionaryButtonView::Build(Node& parent, const Place& place)
{
    Button& button = AddIconButton(parent, place, "glyphs/book");
    Node& root = button.GetNode();
    root.SetName("DictionaryButton");
    root.SetActive(false);
    root.SetScale(0);
    auto& view = root.Add<DictionaryButtonView>();
    button.OnClick.Add(&view, &DictionaryButtonView::OnButtonClick);
    root.Add<ElementUnLocker>(UnLockElementType::Dictionary, view, UnLockerUpdateEvent::OnLevelStart)
        .SetTutorial(ShowTutorialEventType::OnWordFound);
    return view;
}

void DictionaryButtonView::Construct(LevelEvents& events)
{
    events.OnLevelStart.Add(this, &DictionaryButtonView::OnLevelStart);
}

void DictionaryButtonView::OnLevelStart()
{
    const bool isKnown = _player->IsGameElementTutorialShown(EnumName(UnLockElementType::Dictionary));
    GetNode().SetScale(isKnown && !_foundWords->LastWordsFound().empty() ? 1 : 0);
}

bool DictionaryButtonView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    Sequence appearing;
    appearing.Append(Tween::Scale(*this, 1.3f, 0.2f)).Append(Tween::Scale(*this, 1, 0.1f));
    onTutorialConfirm(true);
    return false;
}

void DictionaryButtonView::OnButtonClick()
{
    const GameType gameType = _levels->GameType();
    const LevelInfo& level = *_levels->Level();
    if (level.IsScoringLevel || gameType == GameType::Ruvuvovod)
        _analytics->TrackLevelInfoOpenDictionary(
            gameType == GameType::Ruvuvovod ? LevelType::DailyLevel : LevelType::Simple, _player->LocaleName,
            level.TotalLevelId);
    _dialogs->ShowDialogWithStayBanner<DictionaryDialogController>().SetupDialog(gameType);
}
