#include "game/daily/collections/CollectionButtonView.h"

#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "game/daily/CollectionItemsConfigs.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/collections/RuvuvovodCollectionsDialogController.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/swarms/CollectEffects.h"
#include "kit/effects/swarms/Scatter.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"

CollectionButtonView& CollectionButtonView::Build(Node& parent, const Place& place)
{
    Button& button = AddButton(parent, place, Paper, "", {.Name = "CollectionButton"});
    Node& node = button.GetNode();
    auto& view = node.Add<CollectionButtonView>();
    button.OnClick.Add(&view, &CollectionButtonView::OnButtonClick);
    Node& face = node.FindNode("Face")->AddNode("Finds");
    view._target = AddImage(face, Place::Top({88, 88}, 10), "items/scallop").GetNode();
    view._count = AddLabel(face, Place::BottomRow(44, 6), Style::CardTitle);
    view._newMark = node.AddNode("NewMark");
    view._newMark->SetOpacity(0);
    AddBadge(*view._newMark, "!");
    return view;
}

void CollectionButtonView::Construct()
{
    _collections->OnMonthItemsUpdated.Add(this, &CollectionButtonView::UpdateCollectionButton);
}

void CollectionButtonView::UpdateCollectionButton()
{
    UpdateItemsNotification();
    UpdateItemsCount();
}

void CollectionButtonView::UpdateItemsCount()
{
    SetItemsCount(_collections->CompleteItemsCount(), _collections->AllItemsCount());
}

void CollectionButtonView::ShowCountWithout(int count)
{
    SetItemsCount(std::max(0, _collections->CompleteItemsCount() - count), _collections->AllItemsCount());
    FadeMark(0);
}

Sequence CollectionButtonView::CollectItems(
    const std::string& itemId, Vec2 spawnPosition, Vec2 randomOffset, int count, Callback<> onHit,
    Callback<> onComplete)
{
    ShowCountWithout(count);
    auto& effect = _pool->GetFromPool<CollectCollectionItemEffect>(*GetNode().Parent());
    effect.SetPicture(CollectionItemsSpritesConfig().GetSprite(itemId));
    const auto hit = [onHit](CollectionButtonView& self)
    {
        self.OnItemHit();
        onHit();
    };
    return effect
        .PlayAnimation(
            Scatter(spawnPosition, randomOffset, count, _pool->RandomSource), *_target, 1, {this, hit},
            {this, &CollectionButtonView::UpdateCollectionButton})
        .OnComplete(std::move(onComplete))
        .OnKill(_pool->MakeReturnCallback(effect));
}

void CollectionButtonView::UpdateItemsNotification()
{
    FadeMark(_settings->HasNotificationUnShown() ? 1 : 0);
}

void CollectionButtonView::FadeMark(float opacity)
{
    Tweens::Kill(_newMark);
    if (_newMark->Opacity() != opacity)
        Tween::Fade(_newMark, opacity, 0.3f);
}

void CollectionButtonView::SetItemsCount(int currentCount, int allCount)
{
    _count->SetText(Format("{0}/{1}", currentCount, allCount));
}

void CollectionButtonView::OnButtonClick()
{
    auto& dialog = _dialogs->ShowDialog<RuvuvovodCollectionsDialogController>();
    dialog.OnClosed.Add(this, &CollectionButtonView::UpdateItemsNotification);
    dialog.SetupDialog(RuvuvovodOpenPlace::MonthlyCollectionsScreen);
    _analytics->TrackClickRuvuvovodCollectionButton(false, _collections->IsAllCollectionsCollected());
}

void CollectionButtonView::OnItemHit()
{
    Tweens::Kill(this);
    Sequence pulse;
    pulse.Append(Tween::Scale(this, 1.2f, 0.3f)).Append(Tween::Scale(this, 1, 0.3f)).SetTag(this);
    _sounds->PlaySound(AudioName::CustomEventItemCollect);
}
