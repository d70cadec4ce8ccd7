#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Chip;

// The place where the view is shown, which decides how high it rises.
ENUM(
    BonusElementViewPlace, Aquarium, DictionaryProgress, DailyLevelFinalScreen, CompletionCommonRewardScreen,
    CompletionExtraRewardScreen)

// A label such as "+5" that rises from where something was earned.
class BonusElementView : public PoolableUIElement
{
public:
    void SetupView(int count);
    void OnSetup() override { GetNode().SetOpacity(0); }

    Sequence PlayAppearAnimation(BonusElementViewPlace place = BonusElementViewPlace::Aquarium);
    Tween PlayFadeAnimation(Callback<> onComplete);
    // Plays both animations, one after the other.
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
