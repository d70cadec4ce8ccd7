#include "app/developer/benchmark/NameCosts.h"

#include "app/developer/benchmark/Measures.h"
#include "app/journeys/JourneyWorld.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/profile/TextValidator.h"

void MeasureNameCheck()
{
    JourneyWorld world;
    world.Reset(Json::Object());
    JourneyPlayer player(world);
    player.Start({});
    const TextValidator& validator = player.Services().Get<TextValidator>();

    constexpr int count = 200;
    std::vector<TextValidationError> errors;
    const double start = ProcessorSeconds();
    for (int i = 0; i < count; ++i)
        validator.ValidatePlayerName("L1ghth0use_Keep3", errors);
    Print("checking a name", (ProcessorSeconds() - start) * 1000 / count, "ms");
}
