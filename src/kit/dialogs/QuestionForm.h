#pragma once

#include "engine/app/ForeignScreen.h"
#include "kit/texts/Phrase.h"

#include <optional>

// A question shown over the game, even before any dialogs exist. Its two answers look alike, so that neither is
// favoured; their nodes are "YesButton" and "NoButton".
class QuestionForm : public ForeignScreen
{
public:
    struct Content
    {
        // The name of the form's node.
        std::string Name;
        std::string Icon;
        Phrase Title;
        Phrase Message;
        Phrase Yes;
        Phrase No;
    };

    explicit QuestionForm(Content content) : _content(std::move(content)) {}

    void Build(Node& root) override;

    // Empty if the player left with the back key.
    std::optional<bool> Answer() const { return _answer; }

private:
    void AddAnswer(Node& panel, bool answer, float bottom);

    const Content _content;
    std::optional<bool> _answer;
};
