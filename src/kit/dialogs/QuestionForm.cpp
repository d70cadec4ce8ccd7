#include "kit/dialogs/QuestionForm.h"

#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/DialogPanel.h"
#include "kit/widgets/panels/Emblem.h"
#include "kit/widgets/Shapes.h"

void QuestionForm::Build(Node& root)
{
    Node& form = root.AddNode(_content.Name);
    AddColorRect(form, Place::Fill(), Colors::Dim);
    Node& panel = AddDialogPanel(form, {.Height = 1060, .Title = _content.Title, .HasClose = false}).GetNode();
    AddEmblem(panel, 200, 232, _content.Icon);
    AddParagraph(panel, Place::TopRow(256, DialogHeadHeight + 268, 64, 64), _content.Message);
    AddAnswer(panel, true, 212);
    AddAnswer(panel, false, 56);
}

void QuestionForm::AddAnswer(Node& panel, bool answer, float bottom)
{
    Button& button = AddButton(panel, Place::Bottom({640, 132}, bottom), Ocean, answer ? _content.Yes : _content.No);
    button.GetNode().SetName(answer ? "YesButton" : "NoButton");
    button.OnClick.Add(
        this,
        [answer](QuestionForm& self)
        {
            if (!self.IsClosed())
                self._answer = answer;
            self.Close();
        });
}
