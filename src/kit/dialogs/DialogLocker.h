#pragma once

#include "engine/controls/ClickArea.h"

// Blocks touches on what lies behind an open dialog, and on a dialog that is still moving.
class DialogLocker : public Component
{
public:
    static DialogLocker& Build(Node& parent)
    {
        Node& node = parent.AddNode("DialogLocker");
        node.Add<ClickArea>();
        node.SetActive(false);
        return node.Add<DialogLocker>();
    }

    // Moves the locker directly above the dialog, which then cannot be touched.
    void MoveUpLocker(const Component& dialog) { MoveTo(dialog, true); }
    // Moves the locker directly below the dialog, so that only the dialog can be touched.
    void MoveDownLocker(const Component& dialog) { MoveTo(dialog, false); }
    void EnableLocker() { GetNode().SetActive(true); }
    void DisableLocker() { GetNode().SetActive(false); }

private:
    void MoveTo(const Component& dialog, bool isAbove)
    {
        EnableLocker();
        // Move the locker to the end first, so that it does not shift the dialog's index.
        GetNode().MoveToFront();
        GetNode().SetIndex(dialog.GetNode().Index() + (isAbove ? 1 : 0));
    }
};
