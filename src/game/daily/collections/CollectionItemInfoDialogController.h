#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Image;
class Label;

// One find, large, with its name and a true fact. A tap anywhere closes it.
class CollectionItemInfoDialogController : public BaseDialogController
{
public:
    static CollectionItemInfoDialogController& Build(Node& parent);

    void SetupView(const std::string& itemId, bool isRare);

private:
    Ref<Image> _picture;
    Ref<Label> _fact;
    Ref<Node> _rareLabel;
};
