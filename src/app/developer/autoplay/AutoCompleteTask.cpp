#include "app/developer/autoplay/AutoCompleteTask.h"

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchSearch.h"
#include "engine/nodes/Node.h"

Task<> AutoCompleteTask::UntilCancelled(CancelToken token)
{
    try
    {
        co_await Task<>().With(token);
    }
    catch (const TaskCancelled&)
    {
    }
}

void AutoCompleteTask::Tap(Node& node)
{
    PointerEvent event{.Position = node.WorldCenter(), .PressPosition = node.WorldCenter(), .Target = node};
    if (const Node* handler = TouchSearch::FindHandler<IPointerClick>(&node))
        handler->Find<IPointerClick>()->OnPointerClick(event);
}
