#pragma once

#include "engine/controls/ClickArea.h"

// Takes every touch that would go through an open dialog, or to one that is still moving.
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

    // Directly above the dialog: it cannot be touched.
    void MoveUpLocker(const Component& dialog) { MoveTo(dialog, true); }
    // Directly below: only the dialog can be touched.
    void MoveDownLocker(const Component& dialog) { MoveTo(dialog, false); }
    void EnableLocker() { GetNode().SetActive(true); }
    void DisableLocker() { GetNode().SetActive(false); }

private:
    void MoveTo(const Component& dialog, bool isAbove)
    {
        EnableLocker();
        // Out of the way first, so that the other one's index stays what it is.
        GetNode().MoveToFront();
        GetNode().SetIndex(dialog.GetNode().Index() + (isAbove ? 1 : 0));
    }
};
