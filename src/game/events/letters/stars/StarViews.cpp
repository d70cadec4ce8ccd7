#include "game/events/letters/stars/StarViews.h"

#include "kit/effects/flying/CoinView.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

StarCharacterEventMechanicView& StarCharacterEventMechanicView::Build(Node& parent)
{
    auto& view = AddView<StarCharacterEventMechanicView>(parent, "CoinStar");
    AddImage(view.Content(), Place::Fill(), "icons/star");
    return view;
}

void StarCharacterEventMechanicView::OnSetup()
{
    CharacterEventMechanicView::OnSetup();
    _isCollected = false;
}

void StarCharacterEventMechanicView::SetShown(bool isShown)
{
    Content().SetActive(isShown && !_isCollected);
    if (Content().IsActive())
        PlayAppearAnimation();
}

Sequence StarCharacterEventMechanicView::PlayCollectAnimation(CoinCountView& iconView, Callback<> onComplete)
{
    _isCollected = true;
    SetShown(false);
    Sounds().PlaySound(AudioName::CoinFly);

    // The coin is a child of the counter; otherwise, the rows and the header would cover it.
    auto& coin = Pool().GetFromPool<CoinView>(GetNode().WorldPosition(), iconView.GetNode());
    const auto onArrived = [counter = Ref(iconView), onComplete](StarCharacterEventMechanicView& self)
    {
        self.Sounds().GetArrayAudioPlayer(ArrayAudioPlayerName::CollectCoin).PlayRandomSound();
        counter->PlayPulseCoinIconAnimation();
        onComplete();
    };
    return coin.PlayAnimation(iconView.CoinIconImage().GetNode().WorldPosition(), {this, onArrived})
        .SetTag(this)
        .OnKill(Pool().MakeReturnCallback(coin))
        .OnKill(Pool().MakeReturnCallback(*this));
}

RedStarCharacterEventMechanicView& RedStarCharacterEventMechanicView::Build(Node& parent)
{
    auto& view = AddView<RedStarCharacterEventMechanicView>(parent, "RedStar");
    AddImage(view.Content(), Place::Fill(), "events/red-star");
    return view;
}
