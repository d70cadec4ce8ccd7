#include "kit/dialogs/Explanation.h"

#include "kit/dialogs/BaseDialogController.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

Node& AddExplanationStep(Node& panel, int index, Phrase phrase)
{
    const float top = 208 + float(index) * 232;
    AddLabel(panel, Place::TopLeft({440, 208}, 448, top), Style::Body, std::move(phrase), Colors::Ink, AlignX::Left)
        .SetFit(TextFit::Paragraph);
    return AddImage(panel, Place::TopLeft({368, 208}, 48, top), "panels/plain", Colors::TileWater).GetNode();
}

void AddOkButton(BaseDialogController& dialog)
{
    Button& ok = AddButton(dialog.Panel(), Place::Bottom({560, 144}, 64), Coral, "Common.Ok", {.Name = "OkButton"});
    dialog.AddCloseButton(ok);
}
