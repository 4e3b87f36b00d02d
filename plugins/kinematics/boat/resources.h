/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_SIMULATION 400
#define ID_FIELD 401
#define ID_BOAT 404
#define ID_WATER 409

#define ID_HEADING 405
#define FORMAT_HEADING 406
#define ID_START 407
#define FORMAT_START 408
#define ID_BOAT_SPEED 410
#define FORMAT_BOAT_SPEED 411
#define ID_CURRENT 412
#define FORMAT_CURRENT 413

#define ID_VALUES 414
#define FORMAT_X 421
#define FORMAT_Y 422
#define FORMAT_SPEED 423
#define FORMAT_TIME 424

#define ID_START_CLICK 415
#define ID_BOAT_HANDLE 416
#define ID_CURRENT_HANDLE 417

#define TEXT_AXIS_X 419
#define TEXT_AXIS_Y 420

#define ID_BOAT_ARROW 425 /* the texts of the arrows are their labels */
#define ID_CURRENT_ARROW 426
#define ID_RESULT_ARROW 427

#define ID_RUN 428
#define ID_STOP 429
#define ID_INIT 430
#define ID_CLEAR 431
