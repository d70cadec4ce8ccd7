#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Sequence.h"
#include "kit/texts/Phrase.h"

class DialogsManager;
class LocalizationUtils;

// A card with a fact, behind a completed level. A tap opens the whole fact, which the player can rate once.
class FactView : public Component
{
public:
    // Hidden, and without a fact.
    void InitializeView();
    // The card gets as high as its text needs.
    void Setup(std::string factMessage, Phrase title, std::string icon, Color color);

    bool IsFactExists() const { return !_factMessage.empty(); }
    // Whether the card comes.
    virtual bool IsFactsEnabled() const { return false; }
    // The card takes its room at once when there is something to show.
    Sequence PlayToggleAnimation(bool isShown);
    void OnExpandAction();

    // Cuts a long text between two words. One without blanks stays whole.
    static std::string CreateShortFactMessage(std::string_view fullFactMessage, std::string_view ending);

protected:
    // The card on its node, which is as wide as the place says.
    static void LayOut(FactView& view);
    // Comes and goes with everything that is on it.
    Node& Content() const { return *_content; }

    virtual void OnRated(bool /*isLiked*/) { _isRated = true; }
    virtual void ExpandAction(const std::string& factMessage, const std::string& icon, Color color);

private:
    void OnDialogClosed();

    Service<DialogsManager> _dialogs;
    Service<const LocalizationUtils> _texts;
    Ref<Node> _content;
    Ref<Label> _factMessageText;
    Ref<Label> _titleText;
    Ref<Image> _packIconImage;
    Ref<Image> _packBackgroundImage;

    std::string _factMessage;
    std::string _icon;
    Color _color;
    bool _isRated = false;
};
