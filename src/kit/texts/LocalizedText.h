#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/texts/Phrase.h"

// Keeps the label of its node in the player's language.
class LocalizedText : public Component
{
public:
    explicit LocalizedText(Phrase phrase) : _phrase(std::move(phrase)) {}

    // Empties the label while this component is disabled.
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

// Sets the text of a label, which then follows the player's language. Label::SetText is for texts without translation;
// on a label with a phrase it lasts only until the language changes.
void SetText(Label& label, Phrase phrase);
// Puts new values into the placeholders of the label's phrase. Does nothing on a label without one.
void SetFormat(Label& label, std::vector<std::string> arguments);
