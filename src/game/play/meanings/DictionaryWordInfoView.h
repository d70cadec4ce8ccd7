#pragma once

#include "engine/controls/Button.h"
#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"

// A row of the dictionary: a word that was found, and a way to its meaning.
class DictionaryWordInfoView : public Component
{
public:
    static DictionaryWordInfoView& Build(Node& parent);

    Event<std::string> OnInfoClick;

    void UpdateView(int index, const std::string& word, bool isExtraWord, bool hasMeaning);

private:
    void OnClick() { OnInfoClick(_word); }

    Ref<Image> _background;
    Ref<Label> _index;
    Ref<Label> _text;
    Ref<Image> _extraWordIcon;
    Ref<Button> _infoButton;
    std::string _word;
};
