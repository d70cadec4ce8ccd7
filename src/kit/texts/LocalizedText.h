#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/texts/Phrase.h"

// Keeps the label of its node in the player's language.
class LocalizedText : public Component
{
public:
    explicit LocalizedText(Phrase phrase) : _phrase(std::move(phrase)) {}

    // The label is empty while it is switched off.
    void SetClearOnEnableDisable(bool isClearing) { _clearsOnEnableDisable = isClearing; }

    const Phrase& GetPhrase() const { return _phrase; }

    void OnEnable() override;
    void OnDisable() override;

private:
    friend void SetText(Label& label, Phrase phrase);
    friend void SetFormat(Label& label, std::vector<std::string> arguments);
    void Refresh();

    Phrase _phrase;
    // Without texts, as in tests of layouts, the label shows the key.
    OptionalService<LocalizationController> _texts;
    bool _clearsOnEnableDisable = false;
};

// What the label says from now on, in whatever language. Label::SetText is for texts that need no translation; on a
// label with a phrase they last until the language changes.
void SetText(Label& label, Phrase phrase);
// Fills the places of the label's phrase anew. A label without a phrase stays as it is.
void SetFormat(Label& label, std::vector<std::string> arguments);
