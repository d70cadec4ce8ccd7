#pragma once

#include "engine/app/ForeignScreen.h"
#include "kit/texts/Phrase.h"

#include <optional>

// A question that the system asks over the game, also before there are dialogs. Its two answers have equal weight;
// their nodes are "YesButton" and "NoButton".
class QuestionForm : public ForeignScreen
{
public:
    struct Content
    {
        // Of its node.
        std::string Name;
        std::string Icon;
        Phrase Title;
        Phrase Message;
        Phrase Yes;
        Phrase No;
    };

    explicit QuestionForm(Content content) : _content(std::move(content)) {}

    void Build(Node& root) override;

    // Nothing when it was left by the back key.
    std::optional<bool> Answer() const { return _answer; }

private:
    void AddAnswer(Node& panel, bool answer, float bottom);

    const Content _content;
    std::optional<bool> _answer;
};
