#pragma once

#include "base/text/Format.h"
#include "engine/frame/Clocks.h"
#include "kit/widgets/Shapes.h"

// Shows the frame rate in a corner of the screen, updated twice a second.
class FrameRateCounter : public Component
{
public:
    static FrameRateCounter& Build(Node& parent)
    {
        Node& node = parent.AddNode("FrameRateCounter", Place::TopLeft({168, 48}, 24, 4));
        node.SetActive(false);
        return node.Add<FrameRateCounter>();
    }

    void SetShown(bool isShown)
    {
        if (!_text)
        {
            GetNode().SetLayer(Layer::Loading, 1000);
            AddImage(GetNode(), Place::Fill(), "panels/plain-pill", Colors::Navy);
            _text = AddLabel(GetNode(), Place::Fill(), Style::Chip, "", Colors::White);
        }
        GetNode().SetActive(isShown);
    }

    void OnUpdate(float) override
    {
        ++_frames;
        _seconds += _clocks->UnscaledFrameTime();
        if (_seconds >= 0.5)
            SetText(*_text, Format("{0:F0} fps", std::exchange(_frames, 0) / std::exchange(_seconds, 0)));
    }

private:
    Service<const Clocks> _clocks;
    Ref<Label> _text;
    int _frames = 0;
    double _seconds = 0;
};
