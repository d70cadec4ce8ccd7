#include "game/advertising/house/HouseBanner.h"

#include "engine/controls/ClickArea.h"
#include "game/advertising/house/HouseAds.h"
#include "game/advertising/house/HouseCards.h"
#include "kit/widgets/panels/Chips.h"

HouseBanner& HouseBanner::Build(Node& parent)
{
    Node& node = parent.AddNode("HouseBanner", Place::Bottom({1080, 168}));
    // Above the dialogs, below whatever fills the screen.
    node.SetLayer(Layer::Reward, -1);
    node.SetActive(false);
    node.Add<ClickArea>();
    auto& banner = node.Add<HouseBanner>();

    AddColorRect(node, Place::Fill(), Colors::Paper);
    AddColorRect(node, Place::TopRow(3), Colors::Divider);
    Node& tile = AddImage(node, Place::Left({128, 128}, 40), "panels/plain", Colors::TileWater).GetNode();
    banner._picture = AddImage(tile, Place::Center({108, 108}), "");
    banner._title = AddLabel(node, Place::Fill(200, 20, 270, 20), Style::BannerTitle, "", Colors::Ink, AlignX::Left);
    AddChip(node, Place::Right({}, 40), ChipKind::White, "Ads.Mark");
    return banner;
}

void HouseBanner::Construct(HouseAds& ads)
{
    ads.OnBannerCardChanged.Add(this, &HouseBanner::Show);
    Find<ClickArea>()->OnClick.Add(&ads, &HouseAds::ClickBanner);
}

void HouseBanner::Show(const std::string& card)
{
    GetNode().SetActive(!card.empty());
    if (card.empty())
        return;
    _picture->SetPicture(HouseCardPicture(card));
    SetText(*_title, HouseCardText(card, "Title"));
}
