-- The player chooses a name, a gender and a portrait. A refused name changes nothing, and the player is told why.
require "way/profile"

comeBack(4)
check(not visible "ProfileButton")
-- A document may show the portrait earlier, but the profile still opens only at its level.
local unlocks = documents().unlock_game_elements_config
remote("unlock_game_elements_config", (unlocks:gsub("1%.0%.0", "9.0.0", 1):gsub('(PlayerProfile":{"LockedShow":)%-1', "%10")))
run(1)
restart()
awaitMenu()
tapSoon "ProfileButton"
check(#dialogs() == 0)

withPortrait()
check(profileName():match "^Player_%d%d%d%d$")
openProfile()
check(text "NameField" == "Your name", "the empty field does not ask for a name")
check(text "Player.Profile.Counter.Levels" == "6" and text "Player.Profile.Counter.Fish" == "-")
check(text "Player.Profile.Counter.Aquariums" == "0/5")

fill("NameField", "Кораблестроитель")
check(profileName() == "Кораблестроитель")
fill("NameField", "Marlow")
for name, why in pairs{
    ["Ida"] = "at least 4", ["Bartholomew_the_Brave"] = "at most 16", ["Old Salt"] = "Only letters",
    ["shit"] = "another name", ["Shhhhiiit"] = "another name", ["5h1t_happens"] = "another name",
} do
    fill("NameField", name)
    run(0.5)
    check(text("NotificationDialog"):find(why), name)
    check(profileName() == "Marlow", name)
    run(3)
end
closeDialog()
openProfile()
check(text "NameField" == "Marlow")

-- Tapping elsewhere accepts the name. The back key only ends the typing.
tap "NameField"
write "e"
back()
check(profileName() == "Marlowe" and visible "NameField")
tap "NameField"
key "End"
write "7"
tap "Gender"
check(profileName() == "Marlowe7" and visible "Player.Profile.Gender.Other")

-- A tap beside the list closes it and nothing else.
press "PlayerProfileDialogController/CloseButton"
release()
run(0.6)
check(visible "NameField" and not visible "Player.Profile.Gender.Other")
tap "Gender"
tap "Player.Profile.Gender.Female"
check(text "Gender" == "Female" and saved("_Profile_UserProfile"):find "Female")
tap "Gender"
closeDialog()
openProfile()
check(text "Gender" == "Female" and not visible "Player.Profile.Gender.Other")

-- A portrait that costs too much opens the shop.
openPortraits()
tap "Avatar11"
run(1)
check(visible "StoreDialogController" and coins() == 350 and not owns(11))
closeDialog()

-- A portrait is paid for once, and owned even without "Save".
tap "Avatar10"
tapSoon "Avatar8"
tapSoon "Avatar10"
check(coins() == 200 and owns(10) and portrait() == 10)
closeDialog()
check(portrait() == 0 and owns(10))
openPortraits()
tap "Avatar10"
tap "SaveButton"
run(0.6)
check(coins() == 200 and portrait() == 10)

-- Whenever the game is killed, the coins are gone only if the portrait is there.
openPortraits()
keepMoments(1)
tap "Avatar5"
run(1.5)
for moment in eachKill() do
    check(coins() == (owns(5) and 50 or 200), "killed at " .. moment)
end
check(owns(5) and profileName() == "Marlowe7")

for seed = 1, long() and 20 or 2 do
    withPortrait()
    openProfile()
    if seed % 2 == 0 then openPortraits() end
    fumble(40, seed)
    run(5)
end
restart()
awaitMenu()

-- A profile that an old save marks as anonymous gets a button for the cloud save.
withPortrait{saved = {_Profile_UserProfile = '{"Name":"Marlow","Gender":2,"ProfileAvatar":{"Id":8},"IsAnonymous":true}'}}
openProfile()
check(text "Gender" == "Female" and #faults() == 0)
online(false)
run(2)
tap "ProfileSaveButton"
run(0.5)
check(visible "NotificationDialog" and not visible "FirestoreSyncDialogController")
online(true)
run(4)
tap "ProfileSaveButton"
run(0.6)
check(visible "FirestoreSyncDialogController")
dismiss()
