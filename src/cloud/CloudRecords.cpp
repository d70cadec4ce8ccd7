#include "cloud/CloudRecords.h"

bool HasShapeOf(const Json& document, const Json& model)
{
    if (document.IsNull())
        return true;
    if (document.GetKind() != model.GetKind())
        return false;
    if (document.IsArray())
    {
        for (size_t i = 0; i < document.Items().size(); ++i)
            if (i >= model.Items().size() || !HasShapeOf(document.At(i), model.At(i)))
                return false;
    }
    if (document.IsObject())
    {
        const auto& known = model.Members();
        for (size_t i = 0; i < document.Members().size(); ++i)
        {
            // Members are usually in the same order in both, so long maps need no search.
            const auto& [name, value] = document.Members()[i];
            const Json* twin = i < known.size() && known[i].Name == name ? &known[i].Value : model.Find(name);
            if (!twin || !HasShapeOf(value, *twin))
                return false;
        }
    }
    return true;
}
