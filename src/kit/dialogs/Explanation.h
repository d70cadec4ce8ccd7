#pragma once

#include "kit/texts/Phrase.h"

class BaseDialogController;
class Node;

// Adds a step of an explanation to a dialog; the first has index 0. Returns the tile for its picture.
Node& AddExplanationStep(Node& panel, int index, Phrase phrase);
// The button at the foot of a dialog that only informs; it closes the dialog.
void AddOkButton(BaseDialogController& dialog);
