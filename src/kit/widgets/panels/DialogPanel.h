#pragma once

#include "kit/widgets/controls/Buttons.h"

// The panel of a dialog with its coloured head, title and close button. It catches taps, so that none reach what lies
// behind it.
class DialogPanel : public Component
{
public:
    DialogPanel(Label& title, Button* close) : _title(title), _close(close) {}

    Label& Title() const { return *_title; }
    // Null if the dialog has no close button.
    Button* Close() const { return _close.Get(); }

private:
    Ref<Label> _title;
    Ref<Button> _close;
};

struct DialogPanelOptions
{
    float Height = 900;
    float Width = 936;
    Phrase Title;
    bool HasClose = true;
};

// Adds a panel in the middle of the parent. The content of the dialog is added to the panel's node.
DialogPanel& AddDialogPanel(Node& parent, const DialogPanelOptions& options);
// The height of the coloured head.
constexpr float DialogHeadHeight = 168;
