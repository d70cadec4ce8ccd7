#include "game/daily/collections/RuvuvovodAllCollectedDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "kit/dialogs/AddDialog.h"

RuvuvovodAllCollectedDialogController& RuvuvovodAllCollectedDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<RuvuvovodAllCollectedDialogController>(
        parent, {.Title = "Collections.AllCollected.Title", .Height = 1040});
    Node& tile =
        AddImage(dialog.Panel(), Place::Top({808, 380}, DialogHeadHeight + 40), "panels/plain", Colors::TileReward)
            .GetNode();
    AddImage(tile, Place::Center({380, 380}), "glyphs/glow");
    AddImage(tile, Place::Center({168, 168}, {-256, -24}), "items/oyster").GetNode().SetRotation(10);
    AddImage(tile, Place::Center({272, 272}), "icons/crown");
    AddImage(tile, Place::Center({168, 168}, {256, -24}), "items/amphora").GetNode().SetRotation(-10);
    AddParagraph(dialog.Panel(), Place::BottomRow(200, 228, 64, 64), "Collections.AllCollected.Text");
    AddButton(dialog.Panel(), Place::Bottom({600, 144}, 56), Coral, "Further.Title", {.Name = "ActionButton"})
        .OnClick.Add(&dialog, &BaseDialogController::CloseDialog);
    return dialog;
}

void RuvuvovodAllCollectedDialogController::SetupDialog(RuvuvovodOpenPlace place)
{
    _analytics->TrackRuvuvovodAllCollectionCompleteDialogOpen(place);
}
