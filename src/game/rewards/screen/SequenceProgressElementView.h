#pragma once

#include "engine/tweens/Sequence.h"

class LightEffect;

// A chest of the row: grey until it is its turn, and with a tick when it was opened.
class SequenceProgressElementView : public Component
{
public:
    // The size of the place is ignored.
    static SequenceProgressElementView& Build(Node& parent, Place place);

    virtual void Setup() {}
    virtual void SetOpened(bool isOpened);
    virtual void SetDone(bool isDone);
    virtual Sequence AnimateOpen(float seconds);
    Sequence AnimateDone(float seconds);

protected:
    void LayOut(const char* picture);

private:
    Ref<Image> _chest;
    Ref<Node> _done;
};

// The large chest at the end of the row. It is never grey, and shines when it is its turn.
class LastSequenceProgressElementView : public SequenceProgressElementView
{
public:
    static LastSequenceProgressElementView& Build(Node& parent, Place place);

    void Setup() override;
    void SetOpened(bool isOpened) override;
    void SetDone(bool isDone) override;
    Sequence AnimateOpen(float seconds) override;

private:
    // The parent of the light. The light animates its own scale, so only this one can be changed.
    Ref<Node> _effect;
};
