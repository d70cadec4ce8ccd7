-- No quest or reminder leads to a feature that the operator has switched off.
require "way/tournament"
require "way/quests"
require "way/reminders"

quester({"d03", "d06", "d01"}, {levels = 40, saved = {
    _IsWelcomeGiftCollected = 0, _CalendarRewardIsUnlock = 1, _CalendarRewardDayProgress = 6,
    _IsGameElementUnLock_Roulette_en = 1, _IsGameElementUnLock_DepthSecrets_en = 1}})
openQuests()
check(visible "d03" and visible "d06")
dismiss()

save("_IsWelcomeGiftCollected", 0)
publishGates{Crossword = false, Tournament = false, Leaderboard = false}
openQuests()
check(visible "d01" and not visible "d03" and not visible "d06")
dismiss()
check(not plan():find "calendar_reset" and not plan():find "free_spin", plan())
-- The welcome gift is not affected.
check(saved "_IsWelcomeGiftCollected" == 1)

-- A reward that waits is paid in any case.
standAt({d03 = 1}, {d03 = 1})
openQuests()
check(visible "d03" and not visible "d06")

-- The document of unlocked features may forget that dive and tournament depend on a switch. Then the cove does not stay
-- dark until somebody taps a tab that is not there.
comeBack(30, {saved = {_IsGameElementTutorialShown_DepthSecrets_en = 0}})
publishGates{Crossword = false, Tournament = false}
remote("unlock_game_elements_config", (documents().unlock_game_elements_config
    :gsub('"version":"[^"]*"', '"version":"9.0.0"')
    :gsub(',"Softlaunch":"Crossword"', ""):gsub(',"Softlaunch":"Tournament"', "")))
enterLevel()
finishLevel()
comeAgain()
dismiss()
