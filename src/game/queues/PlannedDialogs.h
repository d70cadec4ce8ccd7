#pragma once

#include "game/placements/BaseCustomViewDialogController.h"
#include "kit/dialogs/AddDialog.h"

// Dialogs of features that are not built yet. The configuration that comes with the game opens none of them; tests do,
// to see queues and placements at work. A finished feature takes its own one out.
template <class T, class Base = BaseDialogController>
class PlannedDialog : public Base
{
public:
    static T& Build(Node& parent) { return AddDialog<T>(parent, {.Title = std::string(TypeName<T>())}); }
};

class DepthSecretsNewGameModeDialogController : public PlannedDialog<DepthSecretsNewGameModeDialogController>
{
};
