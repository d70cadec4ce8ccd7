-- The system may end the game at any moment: nothing that the player has got is lost.
start{saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}}
run(3)
earn(100)
frame()
kill()
restart()
run(3)
check(coins() == 100)

open "SettingsDialogController"
run(1)
tap "Dialog.Settings.Sound/Switch"
kill()
restart()
check(saved "_IsSoundMuted" == 1)
run(3)

-- In the middle of a level, right after a word.
play()
local word = words()[1]
swipe(word)
local left = #words()
kill()
restart()
run(3)
play()
check(#words() == left, "the word is lost")
