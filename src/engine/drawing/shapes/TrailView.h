#pragma once

#include "engine/drawing/Graphic.h"

#include <deque>

// A streak behind a moving node: it stays where the node has been and thins out with age.
class TrailView : public Graphic
{
public:
    // Seconds tell how long a place is remembered.
    TrailView(float width, Color color, float seconds) : Graphic(color), _width(width), _seconds(seconds) {}

    // Switched off, what is there fades away.
    void SetEmitting(bool isEmitting) { _isEmitting = isEmitting; }
    void Clear();
    bool IsEmpty() const { return _marks.empty(); }

    void OnDisable() override { Clear(); }
    void OnUpdate(float seconds) override;
    void OnLateUpdate() override;
    void Draw(Canvas& canvas) override;

private:
    struct Mark
    {
        Vec2 WorldPlace;
        float Age = 0;
    };

    float _width;
    float _seconds;
    bool _isEmitting = true;
    // The oldest first.
    std::deque<Mark> _marks;
};
