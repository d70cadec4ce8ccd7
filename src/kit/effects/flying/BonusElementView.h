#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Chip;

// Where it is shown tells how far it goes.
ENUM(
    BonusElementViewPlace, Aquarium, DictionaryProgress, DailyLevelFinalScreen, CompletionCommonRewardScreen,
    CompletionExtraRewardScreen)

// "+5" that rises from where something was earned.
class BonusElementView : public PoolableUIElement
{
public:
    void SetupView(int count);
    void OnSetup() override { GetNode().SetOpacity(0); }

    Sequence PlayAppearAnimation(BonusElementViewPlace place = BonusElementViewPlace::Aquarium);
    Tween PlayFadeAnimation(Callback<> onComplete);
    // Both, one after the other.
    Sequence PlayFullAnimation(Callback<> onComplete, BonusElementViewPlace place = BonusElementViewPlace::Aquarium);

protected:
    template <class T>
    static T& BuildAs(Node& parent, std::string icon)
    {
        T& view = parent.AddNode(std::string(TypeName<T>()), Place::Center({})).template Add<T>();
        view.LayOut(std::move(icon));
        return view;
    }

private:
    void LayOut(std::string icon);

    Ref<Chip> _chip;
};

class BonusCoinsView : public BonusElementView
{
public:
    static BonusCoinsView& Build(Node& parent) { return BuildAs<BonusCoinsView>(parent, "icons/coin"); }
};

class BonusDailyStarView : public BonusElementView
{
public:
    static BonusDailyStarView& Build(Node& parent) { return BuildAs<BonusDailyStarView>(parent, "icons/star"); }
};
