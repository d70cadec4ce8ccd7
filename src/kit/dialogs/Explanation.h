#pragma once

#include "kit/texts/Phrase.h"

class BaseDialogController;
class Node;

// A step of an explanation in a dialog, counted from 0. Answers the tile for its picture.
Node& AddExplanationStep(Node& panel, int index, Phrase phrase);
// The button at the foot of a dialog that only informs; it closes the dialog.
void AddOkButton(BaseDialogController& dialog);
