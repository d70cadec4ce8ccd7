#include "game/play/meanings/DictionaryWordInfoView.h"

#include "base/text/Letters.h"
#include "kit/widgets/controls/Buttons.h"

DictionaryWordInfoView& DictionaryWordInfoView::Build(Node& parent)
{
    Image& background = AddImage(parent, Place::Top({0, 120}), "panels/plain");
    Node& root = background.GetNode();
    root.SetName("DictionaryWord");
    auto& row = root.Add<DictionaryWordInfoView>();
    row._background = background;
    row._index = AddLabel(root, Place::Left({88, 64}, 24), Style::RowLabel, "", Colors::InkSoft, AlignX::Right);
    row._text = AddLabel(root, Place::Fill(136, 0, 232, 0), Style::RowLabel, "", Colors::Ink, AlignX::Left);
    row._extraWordIcon = AddImage(root, Place::Right({80, 80}), "icons/bottle");
    row._infoButton = AddRoundButton(root, Place::Right({88, 88}, 24, 3), "glyphs/info", Colors::Ocean);
    row._infoButton->GetNode().SetName("InfoButton");
    row._infoButton->OnClick.Add(&row, &DictionaryWordInfoView::OnClick);
    return row;
}

void DictionaryWordInfoView::UpdateView(int index, const std::string& word, bool isExtraWord, bool hasMeaning)
{
    _word = word;
    _index->SetText(std::to_string(index + 1) + ".");
    _text->SetText(FirstCharToUpper(word));
    _background->SetColor(isExtraWord ? Colors::TileEvent : Colors::TileWater);
    _extraWordIcon->GetNode().SetActive(isExtraWord);
    _extraWordIcon->GetNode().SetPosition({hasMeaning ? -136.f : -24.f, 0});
    _infoButton->GetNode().SetActive(hasMeaning);
}
