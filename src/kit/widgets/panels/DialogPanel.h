#pragma once

#include "kit/widgets/controls/Buttons.h"

// The panel of a dialog with its coloured head, title and close cross. It takes taps, so that none goes through.
class DialogPanel : public Component
{
public:
    DialogPanel(Label& title, Button* close) : _title(title), _close(close) {}

    Label& Title() const { return *_title; }
    // Null for a dialog that asks for a choice.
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

// In the middle of the parent. What stands in the dialog is added to its node.
DialogPanel& AddDialogPanel(Node& parent, const DialogPanelOptions& options);
// The height of the coloured head.
constexpr float DialogHeadHeight = 168;
