#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Sequence.h"
#include "kit/texts/Phrase.h"

class DialogsManager;
class LocalizationUtils;

// A card with a fact on a final screen. A tap opens the whole fact, which the player can rate once.
class FactView : public Component
{
public:
    // Hides the card and forgets its fact.
    void InitializeView();
    // The card gets as high as its text needs.
    void Setup(std::string factMessage, Phrase title, std::string icon, Color color);

    bool IsFactExists() const { return !_factMessage.empty(); }
    // Whether the card is shown at all.
    virtual bool IsFactsEnabled() const { return false; }
    // A card that is shown takes up its space at once, before it fades in.
    Sequence PlayToggleAnimation(bool isShown);
    void OnExpandAction();

    // Cuts a long text between two words. One without blanks stays whole.
    static std::string CreateShortFactMessage(std::string_view fullFactMessage, std::string_view ending);

protected:
    // Builds the card on its node. The node keeps its width; Setup adapts the height.
    static void LayOut(FactView& view);
    // Fades in and out with everything that is on it.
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
