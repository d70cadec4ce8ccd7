#include "game/levels/LevelInfoFactory.h"

#include "game/analytics/AppAnalytics.h"
#include "game/levels/DailyLevelInfo.h"
#include "game/levels/DepthSecretsLevelInfo.h"
#include "game/levels/MainLevelInfo.h"
#include "game/levels/selection/LevelPostProcessServices.h"
#include "game/levels/selection/LevelSelectServices.h"
#include "kit/config/RemoteConfigService.h"

std::unique_ptr<LevelInfo> LevelInfoFactory::CreateMain(int totalLevelId)
{
    return _services.New<MainLevelInfo>(
        totalLevelId, _services.Get<MainLevelSelectService>(), _services.Get<MainLevelPostProcessService>());
}

std::unique_ptr<LevelInfo> LevelInfoFactory::CreateDaily()
{
    return _services.New<DailyLevelInfo>(
        _services.Get<DailyLevelSelectService>(), _services.Get<UnchangedWordsService>());
}

std::unique_ptr<LevelInfo> LevelInfoFactory::CreateDepthSecrets(int levelId)
{
    return _services.New<DepthSecretsLevelInfo>(
        levelId, _services.Get<CrosswordLevelSelectService>(), _services.Get<UnchangedWordsService>());
}
