#include "kit/texts/LocalizedText.h"

#include "kit/texts/LocalizationController.h"

void LocalizedText::OnEnable()
{
    if (_texts)
        _texts->OnLanguageChange.Add(this, &LocalizedText::Refresh);
    Refresh();
}

void LocalizedText::OnDisable()
{
    if (_texts)
        _texts->OnLanguageChange.Remove(this, &LocalizedText::Refresh);
    if (Label* label = Find<Label>(); label && _clearsOnEnableDisable)
        label->SetText("");
}

void LocalizedText::Refresh()
{
    Find<Label>()->SetText(_texts ? _phrase.Translate(*_texts) : _phrase.Text());
}

void SetFormat(Label& label, std::vector<std::string> arguments)
{
    if (const auto* localized = label.GetNode().Find<LocalizedText>(); localized && localized->_phrase.IsKey())
        SetText(label, localized->_phrase.With(std::move(arguments)));
}

void SetText(Label& label, Phrase phrase)
{
    Node& node = label.GetNode();
    // Ask the container directly: a new LocalizedText may not have its services yet.
    const auto* texts = phrase.FollowsLanguage() ? node.GetContainer().TryGet<LocalizationController>() : nullptr;
    label.SetText(texts ? phrase.Translate(*texts) : phrase.Text());
    if (auto* localized = node.Find<LocalizedText>())
        localized->_phrase = std::move(phrase);
    else if (phrase.FollowsLanguage())
        node.Add<LocalizedText>(std::move(phrase));
}
