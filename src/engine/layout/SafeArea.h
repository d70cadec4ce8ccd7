#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"

// What rounded corners, cameras and system bars take from the edges of the screen, in canvas units.
class SafeArea : public Object
{
public:
    const Insets& Margins() const { return _margins; }
    void SetMargins(const Insets& margins)
    {
        if (_margins == margins)
            return;
        _margins = margins;
        OnChange();
    }

    // The margin that screens keep at the top. If the device has a lower margin, that one is used: headers start 64
    // units below the edge anyway, so the full upper margin would push them too far down.
    float SafeAreaHeight() const { return _margins.Bottom > 0 ? _margins.Bottom : _margins.Top; }

    Event<> OnChange;

private:
    Insets _margins;
};

// Keeps its node within the part of the screen that is always seen and reached.
class SafeAreaFitter : public Component
{
public:
    void Construct() { _area->OnChange.Add(this, &SafeAreaFitter::Fit); }
    void OnCreate() override { Fit(); }

private:
    void Fit()
    {
        const Insets& margins = _area->Margins();
        GetNode().SetPlace(Place::Fill(margins.Left, _area->SafeAreaHeight(), margins.Right, margins.Bottom));
    }

    Service<SafeArea> _area;
};

// A spacer for the top of a column: its node is as high as the margin that screens keep at the top.
class SafeAreaTop : public Component
{
public:
    void Construct() { _area->OnChange.Add(this, &SafeAreaTop::Fit); }
    void OnCreate() override { Fit(); }

private:
    void Fit() { GetNode().SetSize({GetNode().Size().X, _area->SafeAreaHeight()}); }

    Service<SafeArea> _area;
};
