#pragma once

#include "kit/dialogs/AddDialog.h"

// The older question for a rating, which leads to the store's page. It has nothing to ask yet.
class RateAppDialogController : public BaseDialogController
{
public:
    static RateAppDialogController& Build(Node& parent) { return AddDialog<RateAppDialogController>(parent, {}); }
};
