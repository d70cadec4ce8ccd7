#pragma once

#include "engine/tweens/Tween.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Label;
class LocalizationUtils;

// Explains a bonus rule on two pages.
class IDailyMechanicInfoView
{
public:
    virtual ~IDailyMechanicInfoView() = default;

    virtual void Setup() = 0;
    // ResetPosition jumps to the first page, MoveNextPosition glides to the second.
    virtual void ResetPosition() = 0;
    virtual Tween MoveNextPosition() = 0;
};

// A word with its first letter and stars; then the same word found, with coins.
class StarDayInfoView : public PoolableUIElement, public IDailyMechanicInfoView
{
public:
    static constexpr Vec2 PageSize{936, 600};

    static StarDayInfoView& Build(Node& parent);

    void Setup() override;
    void ResetPosition() override;
    Tween MoveNextPosition() override;

private:
    Service<const LocalizationUtils> _texts;
    Ref<Label> _previewFirstCharacter;
    std::vector<Ref<Label>> _previewResultCharacters;
};
