/* The numbers that the code and the resource script share */
#define MENU_MAIN 100
#define ICON_MAIN 100
#define ICON_CONTENTS 101
#define TEXT_TITLE 1030
#define TEXT_CONTENTS 1031
