#pragma once

#include "engine/nodes/Component.h"
#include "kit/texts/Phrase.h"

class Button;
class Image;
class Label;

// The content of every event's invitation: a scene, a paragraph, three pictures that explain the event, and the buttons
// to join or decline.
//
//     auto& dialog = AddDialog<…>(parent, {.Title = …, .Height = EventInvitationView::Height, …});
//     auto& view = EventInvitationView::AddTo(dialog.Panel(), "events/marathon-scene", "Event.Marathon.Start", {…});
class EventInvitationView : public Component
{
public:
    static constexpr float Height = 1320;
    using Steps = std::array<std::string, 3>;

    static EventInvitationView& AddTo(Node& panel, std::string scene, Phrase text, const Steps& steps);

    Image& Scene() const { return *_scene; }
    Label& Text() const { return *_text; }
    // The picture on one of the three tiles; the tile is the parent of its node.
    Image& Step(size_t index) const { return *_steps.at(index); }
    Button& StartButton() const { return *_startButton; }
    Button& SkipButton() const { return *_skipButton; }

    // Without "Not now" the dialog is shorter.
    void SetSkipVisible(bool isVisible);

private:
    Ref<Image> _scene;
    Ref<Label> _text;
    std::array<Ref<Image>, 3> _steps;
    Ref<Button> _startButton;
    Ref<Button> _skipButton;
};
