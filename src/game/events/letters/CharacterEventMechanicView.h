#pragma once

#include "engine/tweens/Tween.h"
#include "kit/widgets/pools/UIElementsPool.h"

class ParticleView;

// Something that sits on a letter of the board. Its node is as large as the slot, its content 76 % of that.
class CharacterEventMechanicView : public PoolableUIElement
{
public:
    void OnSetup() override;
    void OnReset() override;

    void PlayAppearAnimation();
    // Returns the view to the pool, even in the middle of an animation.
    void ResetView() { Pool().ReturnToPool(*this); }
    void HideView() { ResetView(); }

protected:
    template <class T>
    static T& AddView(Node& parent, std::string name)
    {
        T& view = parent.AddNode(std::move(name), Place::Center({BaseSize, BaseSize})).Add<T>();
        view._content = view.GetNode().AddNode("Content", Place::Stretch({0.12f, 0.12f}, {0.88f, 0.88f}));
        return view;
    }
    // Adds small bubbles that trail behind the view while it moves.
    ParticleView& AddTrail();
    Node& Content() const { return *_content; }

private:
    static constexpr float BaseSize = 126;

    Ref<Node> _content;
    Tween _appearing;
};
