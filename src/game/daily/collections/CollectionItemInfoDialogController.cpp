#include "game/daily/collections/CollectionItemInfoDialogController.h"

#include "engine/controls/ClickArea.h"
#include "game/daily/CollectionItemsConfigs.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/panels/Chips.h"

CollectionItemInfoDialogController& CollectionItemInfoDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<CollectionItemInfoDialogController>(parent, {.Title = "Collections.Title", .Height = 940});
    Node& panel = dialog.Panel();
    panel.Find<ClickArea>()->OnClick.Add(&dialog, &BaseDialogController::CloseDialog);
    Node& tile =
        AddImage(panel, Place::Top({400, 400}, DialogHeadHeight + 48), "panels/plain", Colors::TileReward).GetNode();
    AddImage(tile, Place::Fill(), "glyphs/glow");
    dialog._picture = AddImage(tile, Place::Center({288, 288}), "");
    dialog._rareLabel = AddChip(tile, Place::Bottom({}, -24), ChipKind::Violet, "Collections.Rare").GetNode();
    dialog._fact = AddParagraph(panel, Place::BottomRow(236, 48, 64, 64));
    return dialog;
}

void CollectionItemInfoDialogController::SetupView(const std::string& itemId, bool isRare)
{
    SetText(Panel().Find<DialogPanel>()->Title(), Phrase::Key("Collection.Items.Name." + itemId));
    SetText(*_fact, Phrase::Key("Collection.Items.Fact." + itemId));
    _picture->SetPicture(CollectionItemsSpritesConfig().GetSprite(itemId));
    _rareLabel->SetActive(isRare);
}
